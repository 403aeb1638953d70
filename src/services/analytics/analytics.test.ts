import { createAppStore } from '@/app/store';
import { platform } from '@/config/platform';
import { preview } from '@/device/standIns/preview';
import { analytics } from '@/device/vendors/analytics';
import { callsTo, resetDevice } from '@test/device';

import { fetchEventsConfigSuccess } from '../events/slice';
import {
  crash,
  logUser,
  reportError,
  startAttributionWhenAllowed,
  trackAnalyticsEvent,
  trackAnalyticsScreenView,
} from '.';
import { initAppsFlyer } from './attribution';
import { getTaggingPlanStats, transformEventParams } from './trackingPlan';

const settle = () => jest.advanceTimersByTimeAsync(0);

const sent = () =>
  Object.fromEntries(
    preview.calls
      .filter(({ name }) => !/^(storage|trackingConsent|analytics\.allow$)/.test(name))
      .map(({ name, args }) => [name, args]),
  );

const { store } = createAppStore();

function given({ consent = 'authorized', isOn = true }) {
  store.dispatch(fetchEventsConfigSuccess([], isOn));
  resetDevice();
  preview.answers['trackingConsent.status'] = consent;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

describe('an event', () => {
  const params = { amount: 15 };
  beforeEach(initAppsFlyer);

  test.each([
    { event: 'login_success', to: ['analytics'] },
    { event: 'login_success', consent: 'denied', to: [] },
    { event: 'top_up', consent: 'unavailable', to: ['analytics', 'appEvents'] },
    { event: 'sim_ordered_success', to: ['analytics', 'appEvents', 'deepLinks'] },
    { event: 'sim_ordered_success', consent: 'denied', to: ['deepLinks'], isBare: true },
    { event: 'sim_ordered_success', consent: 'not-determined', to: ['deepLinks'], isBare: true },
    { event: 'sim_ordered_success', isWeb: true, to: ['deepLinks'] },
    { event: 'af_purchase', to: ['analytics', 'attribution'] },
    { event: 'af_purchase', isOn: false, to: ['analytics'] },
    { event: 'af_purchase', consent: 'denied', to: [] },
    { event: 'af_purchase', lacksAnalytics: true, to: ['attribution'] },
  ])('%j', async ({ event, to, isBare, isWeb, lacksAnalytics, ...state }) => {
    given(state);
    if (isWeb) jest.replaceProperty(platform, 'os', 'web');
    if (lacksAnalytics) jest.spyOn(analytics, 'isPresent').mockReturnValue(false);
    trackAnalyticsEvent(event, params);
    await settle();
    const calls = to.map(service =>
      service === 'appEvents'
        ? ['appEvents.log', [event]]
        : [`${service}.logEvent`, [event, isBare ? undefined : params]],
    );
    expect(sent()).toEqual(Object.fromEntries(calls));
  });

  test.each([
    ['number_selection', 'attribution', { phone_number: '0123456701' }, {}],
    ['sim_profile_download', 'attribution', { iccid: '8960' }, {}],
    [
      'activation_success',
      'deepLinks',
      { iccid: '8960', isFirstSubscription: 'true' },
      { isFirstSubscription: 'true' },
    ],
    [
      'delivery_address_no_results',
      'analytics',
      { name: 'Aina', contactNumber: '0123456701', street1: 'Jalan 1', city: 'Ipoh', postCode: '30000' },
      { city: 'Ipoh', postCode: '30000' },
    ],
  ])('%s tells %s nothing that identifies the customer', async (event, service, told, left) => {
    given({});
    trackAnalyticsEvent(event, told);
    await settle();
    expect(callsTo(`${service}.logEvent`)).toEqual([[event, left]]);
  });

  test('reaches the other services when one fails', async () => {
    given({});
    preview.answers['analytics.logEvent'] = new Error('broken');
    trackAnalyticsEvent('sim_ordered');
    await settle();
    expect(callsTo('deepLinks.logEvent')).toHaveLength(1);
  });

  test('is recorded for a screen that has a name', async () => {
    given({});
    ['', 'rewards'].forEach(trackAnalyticsScreenView);
    await settle();
    expect(callsTo('analytics.logEvent')).toEqual([['scene_view_rewards', undefined]]);
  });
});

test.each([
  ['authorized', { 'analytics.logEvent': ['custom_error', { message: 'Unknown', code: '-1' }] }],
  ['denied', {}],
])('an error is reported also when consent is %s', async (consent, event) => {
  given({ consent });
  reportError({});
  await settle();
  expect(sent()).toEqual({ 'crashReports.recordError': [-1, 'Unknown'], ...event });
});

test('analytics collects by itself only while the customer allows tracking', async () => {
  const answers = [];
  for (const consent of ['denied', 'authorized', 'authorized', 'denied']) {
    given({ consent });
    trackAnalyticsEvent('login_success');
    await settle();
    answers.push(callsTo('analytics.allow'));
  }
  expect(answers.slice(1)).toEqual([[[true]], [], [[false]]]);
});

test('the test crash needs no consent', () => {
  given({ consent: 'denied' });
  crash();
  expect(sent()).toEqual({ 'crashReports.log': ['Crash via CheatCode'], 'crashReports.crash': [] });
});

const identified = [
  'deepLinks.setIdentity',
  'analytics.setUserId',
  'crashReports.setUserId',
  'push.optIn',
  'appEvents.start',
];

test.each([
  { calls: [...identified, 'attribution.setUserId'] },
  { isOn: false, calls: identified },
  { consent: 'denied', calls: [] },
  { consent: 'not-determined', answer: 'authorized', isOn: false, calls: identified },
  { consent: 'not-determined', answer: 'denied', calls: [] },
  { lacksAnalytics: true, calls: ['attribution.setUserId'] },
  { lacksAnalytics: true, consent: 'not-determined', answer: 'authorized', calls: [] },
])('the services learn who the user is: %j', async ({ calls, answer, lacksAnalytics, ...state }) => {
  given(state);
  preview.answers['trackingConsent.prompt'] = answer;
  if (lacksAnalytics) jest.spyOn(analytics, 'isPresent').mockReturnValue(false);
  await logUser('AINAX1001');
  expect(Object.keys(sent())).toEqual(calls);
});

test.each([
  ['authorized', 1],
  ['denied', 0],
])('after the answer "%s" to the prompt, the switch starts attribution %i times', async (answer, starts) => {
  given({ consent: 'not-determined', isOn: false });
  preview.answers['trackingConsent.prompt'] = answer;
  await startAttributionWhenAllowed(store);
  expect(callsTo('attribution.start')).toEqual([]);

  store.dispatch(fetchEventsConfigSuccess([], true));
  store.dispatch({ type: 'ANYTHING' });
  await settle();
  expect(callsTo('attribution.start')).toHaveLength(starts);
  expect(callsTo('attribution.onDeepLink')).toHaveLength(starts);
});

test('a purchase event gets the standard fields, but its own values win', () => {
  expect(transformEventParams('sim_ordered_success', { amount: 1500 })).toStrictEqual({
    af_revenue: 1500,
    af_currency: 'MYR',
    af_content_type: 'sim',
    af_quantity: 1,
    amount: 1500,
  });
  expect(transformEventParams('idd_purchase_success', { price: 5, af_revenue: 7 }).af_revenue).toBe(7);
});

test('the tracking plan is counted by kind', () => {
  expect(Object.values(getTaggingPlanStats())).toEqual([22, 1, 0, 3, 18]);
});

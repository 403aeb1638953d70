import { fetchCustomerWalletSuccess } from '@/features/account/state';
import { setIsEsim } from '@/features/lines/state';
import { setKeptPhoneNumber } from '@/features/ordering/state';
import { purchaseCredited } from '@/features/payments/state';
import { t } from '@/i18n';
import { velmora, type FormattedSubscription } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { isLoadingSelector, pageErrorSelector } from '@/services/loadingStatus';
import { Toast } from '@/services/toast';
import { runOn } from '@test/activation';
import { appStore } from '@test/appStore';
import { lineOf, linesLoaded } from '@test/lines';

import { pollForActivation } from './pollForActivation';

jest.mock('@/services/analytics');
// `reloadSubscriptions` waits for an action, but a worker that is started with `runOn` receives none.
jest.mock('@/features/dashboard/state/subscriptions/saga', () => ({
  ...jest.requireActual('@/features/dashboard/state/subscriptions/saga'),
  reloadSubscriptions: () => false,
}));

interface Setting {
  isEsim?: boolean;
  portsIn?: boolean;
  lines?: number;
  isCredited?: boolean;
}

const activeLines = (count: number): FormattedSubscription[] =>
  Array.from({ length: count }, (_, index) => lineOf(String(index + 1)));

/** Follows an order whose reads return these states in turn, and then repeat the last. Null is a failed read. */
async function follow(states: (string | null)[], setting: Setting = {}) {
  const { isEsim = false, portsIn, lines = 0, isCredited } = setting;
  const store = await appStore();
  if (isCredited) [purchaseCredited(), fetchCustomerWalletSuccess({ amount: 3180 })].forEach(store.dispatch);
  store.dispatch(linesLoaded(...activeLines(lines)));
  store.dispatch(setIsEsim(isEsim));
  if (portsIn) store.dispatch(setKeptPhoneNumber('0149876543'));

  jest.useFakeTimers();
  const start = Date.now();
  const readAt: number[] = [];
  const toast = jest.spyOn(Toast, 'show');
  jest.spyOn(velmora, 'getProductOrderBySandBoxUuid').mockImplementation(async uuid => {
    const state = states[Math.min(readAt.push(Date.now() - start), states.length) - 1];
    if (!state) throw new Error('unreadable');
    return { uuid, state, orderItems: [] };
  });

  const ended = runOn(store, pollForActivation, 'uuid').then(() => Date.now() - start);
  expect(isLoadingSelector(store.getState(), 'redirectAfterActivating')).toBe(true);
  await jest.advanceTimersByTimeAsync(60_000);
  return {
    endedAt: await ended,
    readAt,
    toasts: toast.mock.calls.length,
    record: pageErrorSelector(store.getState(), 'redirectAfterActivating'),
    events: jest.mocked(trackAnalyticsEvent).mock.calls.map(([name]) => name),
  };
}

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  jest.mocked(trackAnalyticsEvent).mockClear();
});

const PENDING = { isPending: true, pageTitle: 'Almost there...' };

test('it reads every two seconds, and goes on after a read that failed', async () => {
  expect(await follow(['IN_PROGRESS', null, 'COMPLETED'], { isEsim: true })).toMatchObject({
    readAt: [0, 2000, 4000],
    endedAt: 4000,
    toasts: 0,
    record: undefined,
    events: ['esim_activation_success', 'esim_activation_complete'],
  });
});

test.each([
  [{}, 'error.activationFailed'],
  [{ isEsim: true }, 'error.activationFailedEsim'],
  [{ isEsim: true, lines: 5 }, 'error.activationTooManySubscription'],
  [{ lines: 6, portsIn: true }, 'error.activationFailed'],
] as const)('a failed order with %j reads "%s"', async (setting, text) => {
  expect(await follow(['FAILED'], setting)).toMatchObject({ endedAt: 0, record: { type: 'FAILED', text: t(text) } });
});

test('after a payment by bank, the message of a failed order says where the money is', async () => {
  const { record } = await follow(['FAILED'], { isCredited: true });
  expect(record?.text).toBe(
    `${t('error.activationFailed')} ${t('SelectPayment.keptAsCredits', { amount: 'RM31.80' })}`,
  );
});

test.each<[string, (string | null)[], Setting, object | undefined]>([
  ['still runs', ['IN_PROGRESS'], {}, PENDING],
  ['is a port-in that is known to run', ['IN_PROGRESS', null], { portsIn: true }, undefined],
  ['was never read', [null], {}, PENDING],
  ['is a port-in that was never read', [null], { portsIn: true }, PENDING],
])('after 30 seconds, an order that %s', async (_, states, setting, record) => {
  expect(await follow(states, setting)).toMatchObject({ endedAt: 30_000, record, events: ['activation_in_progress'] });
});

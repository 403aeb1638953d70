import { createAppStore } from '@/app/store';
import { platformEvents, responseCache, velmoraApi } from '@/platform';

import { resetCustomerData } from '../store';
import { fetchEventsConfigRequest, fetchEventsConfigSuccess } from './slice';
import { extractAppsFlyerActivated, extractEvents } from './uiConfig';

const harvest = { name: 'harvest', title: 'Happy harvest!', startDateTime: 1, endDateTime: 2 };
const moon = { name: 'moon' };
const switchKey = 'appsFlyer.activated';
const nested = (properties: object) => ({ ui: { properties } });

test.each([
  [nested({ events: [harvest], [switchKey]: true }), [harvest], true],
  [{ events: [harvest], [switchKey]: true }, [harvest], true],
  [{ ...nested({ events: [], [switchKey]: false }), events: [harvest], [switchKey]: true }, [], false],
  [{ ...nested({ events: 'none', [switchKey]: 'no' }), events: [harvest], [switchKey]: true }, [harvest], true],
  [{ events: [null, { ...moon, endDateTime: 'soon' }], [switchKey]: 'true' }, [moon], false],
  [null, [], false],
])('reads %j', (answer, events, isOn) => {
  expect([extractEvents(answer), extractAppsFlyerActivated(answer)]).toEqual([events, isOn]);
});

describe('a request for the configuration', () => {
  const { store } = createAppStore();
  const before = { events: [moon], appsFlyerActivated: true };

  afterEach(() => jest.restoreAllMocks());

  test.each([
    ['an answer', 200, JSON.stringify({ events: [harvest] }), { events: [harvest], appsFlyerActivated: false }],
    ['an answer that is not JSON', 200, '<html>', { events: [], appsFlyerActivated: false }],
    ['a failure', 500, '{}', before],
    ['a refusal', 401, '{}', before],
  ])('outlives a sign-out and takes %s', async (_, status, body, after) => {
    responseCache.invalidate();
    jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));
    const signOut = jest.fn();
    const stopListening = platformEvents.on('UNAUTHORIZED_REQUEST', signOut);
    store.dispatch(fetchEventsConfigSuccess(before.events, true));

    store.dispatch(fetchEventsConfigRequest());
    store.dispatch(resetCustomerData());
    // Waits for the worker's request, which the response cache shares, and then lets the worker finish.
    await velmoraApi.getUiConfig({ bypassUnauthorizedRequestCheck: true }).catch(() => undefined);
    await new Promise(resolve => setTimeout(resolve));

    expect(store.getState().events).toEqual(after);
    expect(signOut).not.toHaveBeenCalled();
    stopListening();
  });
});

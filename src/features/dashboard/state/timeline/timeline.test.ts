/*
 * Checks which timeline entries the store keeps and which of them the selector lists, the first
 * test with a fixed clock.
 */
import { setLoading } from '@/services/loadingStatus';
import { appStore } from '@test/appStore';

import { fetchTimelineSuccess } from './actions';
import { timelineSelector } from './selectors';

const entry = (ouid: string, created: string, type = 'RENEWAL_OK') => ({
  ouid,
  type,
  dateTimeCreate: new Date(created).getTime(),
});

afterEach(() => jest.useRealTimers());

it('keeps one calendar month, and lists only what it has words for', async () => {
  const store = await appStore();
  jest.useFakeTimers({ now: new Date('2027-03-31T12:00') });
  store.dispatch(
    fetchTimelineSuccess([
      entry('on the bound', '2027-02-28T12:00'),
      entry('just inside', '2027-02-28T12:01'),
      entry('unknown', '2027-03-20T12:00', 'UNHEARD_OF'),
      entry('empty text', '2027-03-20T12:00', 'BONUS_WALLET_PORTA_IN_1_OK'),
    ]),
  );

  const ouids = (entries: readonly { ouid: string }[]) => entries.map(({ ouid }) => ouid);
  // One calendar month before 31 March is 28 February at the same time of day, and an entry made
  // exactly then is already dropped. The entry without a text is still in the store, and only the
  // selector leaves it out.
  expect(ouids(store.getState().timeline.data)).toEqual(['just inside', 'unknown', 'empty text']);
  expect(ouids(timelineSelector(store.getState()))).toEqual(['just inside', 'empty text']);
});

it('gives the same list while other parts of the store change', async () => {
  const store = await appStore();
  store.dispatch(fetchTimelineSuccess([entry('new', new Date().toISOString())]));
  const list = timelineSelector(store.getState());
  store.dispatch(setLoading('fetchCustomer', true));
  // `toBe` asks for the same array, not an equal one, so the selector must not compute a new list
  // when `setLoading` changes another part of the state.
  expect(timelineSelector(store.getState())).toBe(list);
});

import { selectSubscription } from '@/features/dashboard/state';
import { velmora, type UsageBucket } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { AppStore } from '@/services/store';
import { Toast } from '@/services/toast';
import { appStore, untilLoaded } from '@test/appStore';
import { lineOf, linesLoaded } from '@test/lines';

import { loyaltyUsageSelector, setLoyaltySubscription } from '..';

const [first, second] = [lineOf('first'), lineOf('second')];

let store: AppStore;
let answers: Map<string, (usage: Promise<UsageBucket[]>) => void>;

beforeEach(async () => {
  store = await appStore();
  store.dispatch(linesLoaded(first, second));
  answers = new Map();
  jest.spyOn(velmora, 'getUsages').mockImplementation(number => new Promise(resolve => answers.set(number, resolve)));
});

afterEach(() => jest.restoreAllMocks());

/** Answers the read of a line's usage, and returns the list that the answer held. */
async function answer(ouid: string) {
  const usage: UsageBucket[] = [];
  answers.get(`number of ${ouid}`)?.(Promise.resolve(usage));
  await new Promise(resolve => setImmediate(resolve));
  return usage;
}

const usage = () => loyaltyUsageSelector(store.getState());
const isReading = () => isLoadingSelector(store.getState(), 'setRewardLineUsage');

it.each([
  ['before', ['first', 'second']],
  ['after', ['second', 'first']],
])("an earlier line's answer that comes %s the reward line's changes nothing", async (_, order) => {
  store.dispatch(setLoyaltySubscription(first));
  store.dispatch(setLoyaltySubscription(second));
  let own: UsageBucket[] | undefined;
  for (const ouid of order) {
    const brought = await answer(ouid);
    if (ouid === 'second') own = brought;
    expect(usage()).toBe(own);
    expect(isReading()).toBe(own === undefined);
  }
});

it('a line chosen on the dashboard gets no usage of the line before, even if that arrives late', async () => {
  store.dispatch(setLoyaltySubscription(first));
  await answer('first');
  store.dispatch(selectSubscription(second, true));
  expect(usage()).toBeUndefined();

  store.dispatch(setLoyaltySubscription(first));
  store.dispatch(selectSubscription(second, true));
  await answer('first');
  expect(usage()).toBeUndefined();
});

it('a failed read shows no message, and removes the usage of the line before', async () => {
  const toast = jest.spyOn(Toast, 'showError');
  store.dispatch(setLoyaltySubscription(first));
  await answer('first');
  store.dispatch(setLoyaltySubscription(second));
  answers.get('number of second')?.(Promise.reject(new Error('unableToJoinServer')));
  await untilLoaded(store, 'setRewardLineUsage');
  expect(usage()).toBeUndefined();
  expect(toast).not.toHaveBeenCalled();
});

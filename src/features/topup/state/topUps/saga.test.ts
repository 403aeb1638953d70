import { signedInStore, untilLoaded } from '@test/appStore';
import { withLocalPlatform } from '@test/localPlatform';

import { fetchAll, setCurrentSubscription, subscriptionByOuidSelector } from '@/features/dashboard/state';

import { availableAddonsTopUpsSelector, fetchAvailableTopUps } from '..';

withLocalPlatform();

it('offers add-ons for a line with a plan, and none for a line without one', async () => {
  const store = await signedInStore('chen');
  store.dispatch(fetchAll());
  await untilLoaded(store, 'fetchAllSubscriptions');

  async function addOnsOf(ouid: string) {
    const subscription = subscriptionByOuidSelector(store.getState(), ouid);
    if (subscription) store.dispatch(setCurrentSubscription(subscription));
    expect(availableAddonsTopUpsSelector(store.getState())).toEqual([]);
    store.dispatch(fetchAvailableTopUps());
    await untilLoaded(store, 'fetchTopUps');
    return availableAddonsTopUpsSelector(store.getState()).map(({ name }) => name);
  }

  expect(await addOnsOf('50101')).toEqual(['TZFACEBOOK10GB', 'TZTIKTOK5GB', 'TZYOUTUBE10GB', 'TZYOUTUBE5GB']);
  expect(await addOnsOf('50102')).toEqual([]);
});

import {
  currentSubscriptionSelector,
  fetchDashboardData,
  selectSubscription,
  subscriptionsSelector,
} from '@/features/dashboard/state';
import { orderVoucherSelector, promotionOfferSelector } from '@/features/loyalty/state';
import { newOfferBillSelector } from '@/features/plans/state';
import { runOn } from '@test/activation';
import { signedInStore, untilLoaded } from '@test/appStore';
import { lineOf, linesLoaded } from '@test/lines';
import { withLocalPlatform } from '@test/localPlatform';
import { voucherApplied } from '@test/promotions';
import { namesOf } from '@test/records';

import { initNewOfferWithSelectedSubscription } from './orderedOffer';

withLocalPlatform();

async function onDashboard(customer: string) {
  const store = await signedInStore(customer);
  store.dispatch(fetchDashboardData());
  await untilLoaded(store, 'dashboard');
  return store;
}

it('drops a voucher that was applied to a top-up', async () => {
  const store = await onDashboard('aina');
  store.dispatch(voucherApplied());
  store.dispatch(selectSubscription(null));

  await runOn(store, initNewOfferWithSelectedSubscription);

  expect(orderVoucherSelector(store.getState())).toBeUndefined();
});

it('restores the promotion with which the line was ordered', async () => {
  const store = await onDashboard('aina');
  store.dispatch(selectSubscription(subscriptionsSelector(store.getState()).find(({ promo }) => promo) ?? null, true));

  await runOn(store, initNewOfferWithSelectedSubscription);

  expect(promotionOfferSelector(store.getState())).toMatchObject({ code: 'SUMMER' });
});

it('keeps the days for which the line was ordered, and charges for them once', async () => {
  const store = await onDashboard('chen');
  const line = currentSubscriptionSelector(store.getState());
  const products = line?.products.map(product => ({ ...product, characteristics: { UPFRONT_DURATION: '90' } }));
  store.dispatch(linesLoaded(lineOf('ordered', { ...line, products })));

  await runOn(store, initNewOfferWithSelectedSubscription);

  const { validity, options } = store.getState().newOffer;
  expect(validity?.name).toBe('UPFRONT_DISCOUNT_90DAYS');
  expect(namesOf(options)).not.toContain('UPFRONT_PAYMENT');
  expect(newOfferBillSelector(store.getState()).total).toBe(10_017);
});

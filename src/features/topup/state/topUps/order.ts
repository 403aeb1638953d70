import { call, select } from 'typed-redux-saga';

import { customerOuidSelector, customerTaxExemptionsSelector } from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { velmora, type FormattedSubscription, type TopUpRequest } from '@/platform';
import { createSelector } from '@/services/store';

import { selectedRoamingPackageSelector } from '../roaming/selectors';
import type { Purchasable } from './actions';
import { selectedTopUpsSelector } from './selectors';

type Basket = Pick<TopUpRequest, 'topUps' | 'voucher' | 'held'>;

/** Orders top-ups for a line. Returns null if the customer or the line isn't known. */
export function* sendTopUpOrder(line: FormattedSubscription | null | undefined, basket: Basket) {
  const customerOuid = yield* select(customerOuidSelector);
  if (!customerOuid || !line?.billingAccountOuid) return null;

  return yield* call([velmora, 'topUp'], {
    customerOuid,
    subscriptionOuid: line.ouid,
    billingAccountOuid: line.billingAccountOuid,
    taxExemptions: yield* select(customerTaxExemptionsSelector),
    ...basket,
  });
}

/** What the customer is about to buy. A roaming pass isn't in the selection until it is ordered. */
export const basketSelector = createSelector(
  [selectedTopUpsSelector, selectedRoamingPackageSelector],
  (selection, pass): readonly Purchasable[] => {
    const topUps = Object.values(selection);
    return topUps.length === 0 && pass ? [pass] : topUps;
  },
);

/** Asks the platform whether a code is valid for the basket, without buying it. Returns undefined if that fails. */
export function* topUpPromoCheck(code: string) {
  const topUps = yield* select(basketSelector);
  const line = yield* select(currentSubscriptionSelector);
  try {
    return (yield* sendTopUpOrder(line, { topUps, voucher: { externalId: code }, held: true })) ?? undefined;
  } catch (error) {
    console.info('A promotion code could not be checked', error);
    return undefined;
  }
}

import { call, select } from 'typed-redux-saga';

import { customerOuidSelector, customerTaxExemptionsSelector } from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { velmora, type FormattedSubscription, type TopUpRequest } from '@/platform';
import { createSelector } from '@/services/store';

import { selectedRoamingPackageSelector } from '../roaming/selectors';
import type { Purchasable } from './actions';
import { selectedTopUpsSelector } from './selectors';

type Basket = Pick<TopUpRequest, 'topUps' | 'voucher' | 'held'>;

/** Sends the order for that line and its own billing account. Without a line there is no answer. */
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

/** What is about to be bought. A roaming pass enters the selection only with its order. */
export const basketSelector = createSelector(
  [selectedTopUpsSelector, selectedRoamingPackageSelector],
  (selection, pass): readonly Purchasable[] => {
    const topUps = Object.values(selection);
    return topUps.length === 0 && pass ? [pass] : topUps;
  },
);

/** Has the platform judge a code against what is about to be bought, and buys nothing. No answer when that fails. */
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

import { call, put, select } from 'typed-redux-saga';

import { priceKeySelector } from '@/features/account/state';
import { currentSubscriptionSelector } from '@/features/dashboard/state';
import { promotionFrom, setGodfatherExternalId, setPromotion } from '@/features/loyalty/state';
import { setKeptPhoneNumber, setPickedPhoneNumber } from '@/features/ordering/state';
import { initStateWithOffer } from '@/features/plans/state';
import { velmora, type FormattedSubscription } from '@/platform';
import { orderedDaysOf } from '@/services/format/upfront';

function* restorePromotion(code: string) {
  try {
    const promotion = yield* call([velmora, 'getPromoCode'], code);
    yield* put(setPromotion(promotionFrom(promotion, yield* select(priceKeySelector))));
  } catch {
    // If the code has expired meanwhile, the activation goes on without it.
  }
}

/** Returns the catalogue's discount for the number of days that the customer pays in advance. */
function* upfrontValidityOf(subscription: FormattedSubscription) {
  const days = orderedDaysOf(subscription);
  if (!days) return null;
  const { BONUS = [] } = yield* call([velmora, 'getCatalog']);
  return BONUS.find(({ name }) => name.includes('UPFRONT_DISCOUNT') && name.includes(days)) ?? null;
}

/** Prepares the activation with the choices that the customer made when she ordered the current line. */
export function* initNewOfferWithSelectedSubscription() {
  const subscription = yield* select(currentSubscriptionSelector);
  if (!subscription) return yield* initStateWithOffer({ options: [], price: 0 });

  const { portability, line, godfatherExternalId, promo, options } = subscription;
  if (portability) yield* put(setKeptPhoneNumber(portability.characteristics.MSISDN ?? ''));
  else if (line.resourceOuid) yield* put(setPickedPhoneNumber(line.resourceOuid, line.number ?? undefined));
  if (godfatherExternalId) yield* put(setGodfatherExternalId(godfatherExternalId));

  const validity = yield* call(upfrontValidityOf, subscription);
  const failure = yield* initStateWithOffer({ options, validity });
  if (promo?.code) yield* call(restorePromotion, promo.code);
  return failure;
}

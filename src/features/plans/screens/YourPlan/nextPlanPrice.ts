import type { Amounts, NextPlan, ProductOffering } from '@/platform';

import { computeOfferPrice, isUpfrontPayment, upfrontPrice, validityTermsOf } from '../../state';

const ONE_CYCLE = { days: 30, cycles: 1 };

export const upfrontBonusOf = ({ bonuses }: Pick<NextPlan, 'bonuses'>) =>
  bonuses.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));

/** What an upcoming plan will cost and, paid ahead, for how many days. Unknown then until the catalogue is there. */
export function nextPlanPrice(
  nextPlan: Pick<NextPlan, 'options' | 'bonuses'>,
  priceKey: keyof Amounts,
  validityOptions: readonly ProductOffering[] | null,
): { price?: number; days?: number } {
  const options = nextPlan.options.filter(option => !isUpfrontPayment(option));
  const monthly = computeOfferPrice({ plan: null, options })[priceKey];
  const bonus = upfrontBonusOf(nextPlan);
  if (!bonus) return { price: monthly };
  if (!validityOptions) return {};

  const stated = validityTermsOf(validityOptions.find(({ name }) => name === bonus.name));
  const terms = stated.days ? stated : { ...stated, ...ONE_CYCLE };
  return { price: upfrontPrice(monthly, terms), days: terms.days };
}

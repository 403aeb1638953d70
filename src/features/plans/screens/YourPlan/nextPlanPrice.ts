import type { Amounts, NextPlan, ProductOffering } from '@/platform';

import { billOf, isUpfrontPayment, sumOfPrices } from '../../state';

export const upfrontBonusOf = ({ bonuses }: Pick<NextPlan, 'bonuses'>) =>
  bonuses.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));

/** What an upcoming plan will cost and, paid ahead, for how many days. Unknown then until the catalogue is there. */
export function nextPlanPrice(
  { options, price, voucher, ...nextPlan }: Pick<NextPlan, 'options' | 'price' | 'voucher' | 'bonuses'>,
  priceKey: keyof Amounts,
  validityOptions: readonly ProductOffering[] | null,
): { price?: number; days?: number } {
  const bonus = upfrontBonusOf(nextPlan);
  if (bonus && !validityOptions) return {};

  const validity = validityOptions?.find(({ name }) => name === bonus?.name);
  const chosen = options.filter(option => !isUpfrontPayment(option));
  const { total, days } = billOf({
    price: sumOfPrices([{ price }, ...chosen]),
    options: chosen,
    priceKey,
    validity,
    voucher: voucher?.[priceKey],
  });
  return { price: total, days: bonus ? days || 30 : undefined };
}

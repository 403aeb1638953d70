import type { Amounts, NextPlan, ProductOffering } from '@/platform';

import { billOf, isUpfrontPayment, sumOfPrices } from '../../state';

export const upfrontBonusOf = ({ bonuses }: Pick<NextPlan, 'bonuses'>) =>
  bonuses.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));

/**
 * Returns the price of an upcoming plan and, if it is paid ahead, its number of days. For a plan that is paid ahead,
 * both are unknown until the catalogue is loaded.
 */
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

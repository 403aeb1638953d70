import { AppConfig } from '@/config';
import type { FormattedSubscription, Product } from '@/platform';

type Line = Pick<FormattedSubscription, 'products'>;

/** The days of all the cycles that a line's validity product counts. */
export const validityDaysOf = (validity: Product) =>
  Number(validity.characteristics?.MAX_OCCURRENCE_NUMBER) * AppConfig.planCycle || undefined;

function discountedDaysOf({ products }: Line) {
  const discount = products.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));
  return discount && (discount.characteristics?.DURATION ?? '-');
}

/** The days that a line in service is paid ahead, "-" where they aren't told; nothing if it pays cycle by cycle. */
export function paidAheadDaysOf(line: Line) {
  const validity = line.products.find(({ name }) => name.includes('UPFRONT_ADJUST_RENEW'));
  return validity ? (validityDaysOf(validity) ?? '-') : discountedDaysOf(line);
}

/** The days that a line's order named. They stay on its plan for good, so they only hold until the activation. */
export const orderedDaysOf = ({ products }: Line) =>
  products.map(({ characteristics }) => characteristics?.UPFRONT_DURATION).find(Boolean);

/** Like `paidAheadDaysOf`, for a line that waits for its activation. */
export const orderedAheadDaysOf = (line: Line) => orderedDaysOf(line) ?? discountedDaysOf(line);

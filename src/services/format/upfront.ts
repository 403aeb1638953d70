import { AppConfig } from '@/config';
import type { FormattedSubscription, Product } from '@/platform';

type Line = Pick<FormattedSubscription, 'products'>;

/** Returns the total days of the plan cycles that a line's validity product counts. */
export const validityDaysOf = (validity: Product) =>
  Number(validity.characteristics?.MAX_OCCURRENCE_NUMBER) * AppConfig.planCycle || undefined;

function discountedDaysOf({ products }: Line) {
  const discount = products.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));
  return discount && (discount.characteristics?.DURATION ?? '-');
}

/**
 * Returns for how many days an active line is paid in advance: "-" if the platform doesn't say, undefined if the
 * customer pays cycle by cycle.
 */
export function paidAheadDaysOf(line: Line) {
  const validity = line.products.find(({ name }) => name.includes('UPFRONT_ADJUST_RENEW'));
  return validity ? (validityDaysOf(validity) ?? '-') : discountedDaysOf(line);
}

/** Returns the days that a line's order named. They stay on its plan, but are right only until the activation. */
export const orderedDaysOf = ({ products }: Line) =>
  products.map(({ characteristics }) => characteristics?.UPFRONT_DURATION).find(Boolean);

/** Like `paidAheadDaysOf`, for a line that waits for its activation. */
export const orderedAheadDaysOf = (line: Line) => orderedDaysOf(line) ?? discountedDaysOf(line);

import { priceKeySelector } from '@/features/account/state';
import { SubscriptionSummary } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

interface LineCardProps {
  subscription: FormattedSubscription;
  /** Its place among the visible lines. */
  index: number;
}

/** A line that is about to be given up: its name and number above its plan. */
export function LineCard({ subscription: { line, options, plan, price, products }, index }: LineCardProps) {
  const priceKey = useAppSelector(priceKeySelector);
  const discount = products.find(({ name }) => name.includes('UPFRONT_DISCOUNT_'));
  return (
    <SubscriptionSummary
      selected
      hideLoading
      showLineAlias
      line={line}
      index={index}
      options={options}
      planCharacteristics={plan?.characteristics ?? {}}
      price={formatPrice(price[priceKey])}
      isUpfront={discount !== undefined}
      upfrontValidity={discount?.characteristics?.DURATION}
    />
  );
}

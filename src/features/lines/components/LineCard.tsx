import { priceKeySelector } from '@/features/account/state';
import { SubscriptionSummary } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { paidAheadDaysOf } from '@/services/format/upfront';
import { useAppSelector } from '@/services/store';

interface LineCardProps {
  subscription: FormattedSubscription;
  /** Its place among the visible lines. */
  index: number;
}

/** A line that is about to be given up: its name and number above its plan. */
export function LineCard({ subscription, index }: LineCardProps) {
  const { line, options, plan, price } = subscription;
  const priceKey = useAppSelector(priceKeySelector);
  const upfrontValidity = paidAheadDaysOf(subscription);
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
      isUpfront={upfrontValidity !== undefined}
      upfrontValidity={upfrontValidity}
    />
  );
}

import { priceKeySelector } from '@/features/account/state';
import { lineIndexSelector } from '@/features/dashboard/state';
import { SubscriptionSummary, type SubscriptionSummaryProps } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { paidAheadDaysOf } from '@/services/format/upfront';
import { useAppSelector } from '@/services/store';

interface LineCardProps extends Pick<SubscriptionSummaryProps, 'selected' | 'onPress'> {
  subscription: FormattedSubscription;
}

/** Shows a line's name, number and plan. With `onPress`, the customer can choose the line. */
export function LineCard({ subscription, selected = true, onPress }: LineCardProps) {
  const { line, options, plan, price } = subscription;
  const priceKey = useAppSelector(priceKeySelector);
  const upfrontValidity = paidAheadDaysOf(subscription);
  return (
    <SubscriptionSummary
      selected={selected}
      onPress={onPress}
      hideLoading
      showLineAlias
      line={line}
      index={useAppSelector(state => lineIndexSelector(state, subscription.ouid))}
      options={options}
      planCharacteristics={plan?.characteristics ?? {}}
      price={formatPrice(price[priceKey])}
      isUpfront={upfrontValidity !== undefined}
      upfrontValidity={upfrontValidity}
    />
  );
}

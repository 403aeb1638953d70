import { View } from 'react-native';

import { t } from '@/i18n';
import { useIsLoading } from '@/services/store';

import { PlanFramePlaceholder } from '../../components/plan/PlanFrame';

/** Holds the place of the line's cards while the lines or the deliveries are read. */
export function LoadingShimmer() {
  const isLoadingSubscription = useIsLoading('fetchAllSubscriptions');
  const isLoadingDeliveryResources = useIsLoading('getDeliveryResources');
  if (!isLoadingSubscription && !isLoadingDeliveryResources) return null;

  return (
    <View accessible role="progressbar" aria-label={t('loading')}>
      <PlanFramePlaceholder />
    </View>
  );
}

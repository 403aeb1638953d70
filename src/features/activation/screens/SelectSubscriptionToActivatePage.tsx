import { selectSubscription, subscriptionsToActivateWithPlanSelector } from '@/features/dashboard/state';
import { SelectSubscriptionPage } from '@/features/lines/components';
import { t } from '@/i18n';
import { FullButton } from '@/kit';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { confirmSubscriptionSelectionDuringActivate } from '../state';

/** Asks which of the ordered lines the SIM is for, or whether it is for a new one. */
export function SelectSubscriptionToActivatePage() {
  const dispatch = useAppDispatch();
  return (
    <SelectSubscriptionPage
      subscriptions={useAppSelector(state => subscriptionsToActivateWithPlanSelector(state, false))}
      select={line => dispatch(selectSubscription(line))}
      onCreateNewLine={() => dispatch(selectSubscription(null))}
      buttons={
        <FullButton
          gradient
          text={t('next')}
          isLoading={useIsLoading('confirmSubscriptionSelectionDuringActivate')}
          onPress={() => dispatch(confirmSubscriptionSelectionDuringActivate())}
        />
      }
    />
  );
}

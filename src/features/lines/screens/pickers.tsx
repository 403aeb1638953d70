import {
  activeSubscriptionsSelector,
  currentSubscriptionPhoneNumberSelector,
  selectSubscription,
  visibleSubscriptionsSelector,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import type { FormattedSubscription } from '@/platform';
import { formatPhone } from '@/services/format/digits';
import { lineNumber } from '@/services/format/lines';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { PickLine } from '../components';
import { isIdentityFreshSelector, isLineOperationRunningSelector, suspendLine, swapSim, terminateLine } from '../state';

/** Picking a line also loads it: a customer who cancels sees it on the dashboard. It isn't saved as her first line. */
function usePick() {
  const dispatch = useAppDispatch();
  const number = useAppSelector(currentSubscriptionPhoneNumberSelector);
  const select = (line: FormattedSubscription) => dispatch(selectSubscription(line, true));
  return { dispatch, number, select };
}

export function PickLineToSuspend() {
  const { dispatch, number, select } = usePick();
  return (
    <PickLine
      subscriptions={useAppSelector(activeSubscriptionsSelector)}
      select={select}
      confirmButtonText={t('Dashboard.LostAndStolen.suspendButton')}
      modalTitle={t('Dashboard.LostAndStolen.selectSubscriptionToSuspendTitle')}
      modalContent={t('Dashboard.LostAndStolen.modalConfirmationText', { phoneNumber: formatPhone(number) })}
      isLoading={useIsLoading('suspendSuccess')}
      onConfirm={() => dispatch(suspendLine())}
    />
  );
}

export function PickLineToTerminate() {
  const { dispatch, number, select } = usePick();
  return (
    <PickLine
      subscriptions={useAppSelector(visibleSubscriptionsSelector)}
      select={select}
      confirmButtonText={t('Dashboard.LineTermination.terminate')}
      modalTitle={t('Dashboard.LineTermination.selectSubscription')}
      modalContent={t('Dashboard.LineTermination.modalConfirmationText', { phoneNumber: formatPhone(number) })}
      isDestructive
      isLoading={useIsLoading('terminateSuccess')}
      onConfirm={() => dispatch(terminateLine())}
    />
  );
}

/** Comes after the activation's SIM step, and asks which line moves to that SIM. */
export function SelectSubscriptionToSwapSim() {
  const { dispatch, number, select } = usePick();
  return (
    <PickLine
      subscriptions={useAppSelector(visibleSubscriptionsSelector)}
      select={select}
      confirmButtonText={t('next')}
      modalTitle={t('SignUp.SwapSim.modalTitle')}
      modalContent={t('SignUp.SwapSim.modalContent')}
      modalNumber={lineNumber(number)}
      isLoading={useAppSelector(isLineOperationRunningSelector)}
      isValidIndividual={() => dispatch((_, getState) => isIdentityFreshSelector(getState()))}
      onConfirm={() => dispatch(swapSim())}
    />
  );
}

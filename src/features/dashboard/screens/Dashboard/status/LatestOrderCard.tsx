import { useState } from 'react';

import { checkIdStatus } from '@/features/account/state';
import { continueActivationCheckpoint, setNextActionResubmission } from '@/features/activation/state';
import { UnsuspendDialog, WhichLineDialog } from '@/features/lines/components';
import { setNextActionSwapSim } from '@/features/lines/state';
import { HelpModal, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  currentSubscriptionTerminationDate,
  fetchDashboardData,
  subscriptionsToActivateWithPlanSelector,
} from '../../../state';
import { lineStatusSelector, type LineStatus } from './lineStatus';
import { StatusCard } from './StatusCard';
import { statusContent, type StatusAction } from './statusContent';

/** Tells a customer who has no line to use where they stand, and offers the next step. */
export function LatestOrderCard() {
  const status = useAppSelector(lineStatusSelector);
  return status && <NextStep status={status} />;
}

function NextStep({ status }: { status: LineStatus }) {
  const dispatch = useAppDispatch();
  const { dark } = useThemeColors();
  const terminationDate = useAppSelector(currentSubscriptionTerminationDate);
  const waitingLines = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state));
  const isLoading = useIsLoading(status === 'identityCheck' ? 'checkIdStatus' : 'dashboard');
  const [dialog, setDialog] = useState<'unsuspend' | 'help' | 'whichLine'>();
  const closeDialog = () => setDialog(undefined);

  function onActivateSIM() {
    dispatch(setNextActionSwapSim('selectSubscription'));
    navigate('activate');
  }

  function openActivation() {
    // A swap that was given up must not take this SIM over.
    dispatch(setNextActionSwapSim(null));
    navigate('activate');
  }

  function checkIdentity() {
    // Its verdict would carry out a swap that was given up, on whichever line is current now.
    dispatch(setNextActionResubmission(null));
    dispatch(checkIdStatus());
  }

  const actions: Record<StatusAction, () => void> = {
    reload: () => dispatch(fetchDashboardData()),
    checkIdStatus: checkIdentity,
    askToUnsuspend: () => setDialog('unsuspend'),
    openHelpCenter: () => navigate('helpCenter'),
    reactivate: () => navigate('recommendedPlanDuringChangePlanModeOff'),
    openActivation,
    continueActivation: () => dispatch(continueActivationCheckpoint()),
    activateArrivedSim: () => (waitingLines.length > 0 ? setDialog('whichLine') : onActivateSIM()),
    openOrders: () => navigate('orders'),
    getHelp: () => setDialog('help'),
  };

  return (
    <>
      <StatusCard
        {...statusContent[status]({ dark, terminationDate })}
        isLoading={isLoading}
        onAction={action => actions[action]()}
        onPressLink={onActivateSIM}
      />
      <UnsuspendDialog opened={dialog === 'unsuspend'} onClose={closeDialog} />
      <HelpModal visible={dialog === 'help'} press={closeDialog} />
      <WhichLineDialog visible={dialog === 'whichLine'} lines={waitingLines} onClose={closeDialog} />
    </>
  );
}

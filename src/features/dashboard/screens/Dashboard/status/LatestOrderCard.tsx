import { useState } from 'react';

import { checkIdStatus } from '@/features/account/state';
import {
  continueActivationCheckpoint,
  openEsimInstallation,
  setNextActionResubmission,
} from '@/features/activation/state';
import { ActivationStart, UnsuspendDialog } from '@/features/lines/components';
import { HelpModal, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { currentSubscriptionSelector, fetchDashboardData } from '../../../state';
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
  const line = useAppSelector(currentSubscriptionSelector);
  const isLoading = useIsLoading(status === 'identityCheck' ? 'checkIdStatus' : 'dashboard');
  const [dialog, setDialog] = useState<'unsuspend' | 'help'>();
  const closeDialog = () => setDialog(undefined);

  function checkIdentity() {
    // Its verdict would carry out a swap that was given up, on whichever line is current now.
    dispatch(setNextActionResubmission(null));
    dispatch(checkIdStatus());
  }

  const actionsWith = (activateSim: () => void): Record<StatusAction, () => void> => ({
    reload: () => dispatch(fetchDashboardData()),
    checkIdStatus: checkIdentity,
    askToUnsuspend: () => setDialog('unsuspend'),
    openHelpCenter: () => navigate('helpCenter'),
    reactivate: () => navigate('recommendedPlanDuringChangePlanModeOff'),
    continueActivation: () => dispatch(continueActivationCheckpoint()),
    activateSim,
    openOrders: () => navigate('orders'),
    installEsim: () => dispatch(openEsimInstallation()),
    getHelp: () => setDialog('help'),
  });

  return (
    <>
      <ActivationStart>
        {start => (
          <StatusCard
            testID="status-card"
            {...statusContent[status]({ dark, terminationDate: line?.terminationDateTime ?? null })}
            isLoading={isLoading}
            onAction={action => actionsWith(start)[action]()}
            onPressLink={start}
          />
        )}
      </ActivationStart>
      {line && <UnsuspendDialog line={line} opened={dialog === 'unsuspend'} onClose={closeDialog} />}
      <HelpModal visible={dialog === 'help'} press={closeDialog} />
    </>
  );
}

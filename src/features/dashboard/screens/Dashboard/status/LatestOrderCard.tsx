import { useEffect, useState } from 'react';

import { ActivationStart } from '@/features/activation/components';
import {
  checkIdStatus,
  continueActivationCheckpoint,
  openEsimInstallation,
  setNextActionResubmission,
} from '@/features/activation/state';
import { UnsuspendDialog } from '@/features/lines/components';
import { fetchDeliveryResources, lastDeliveriesReadSelector } from '@/features/lines/state';
import { HelpModal, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { currentSubscriptionSelector, fetchDashboardData } from '../../../state';
import { lineStatusSelector, type LineStatus } from './lineStatus';
import { StatusCard } from './StatusCard';
import { statusContent, type StatusAction } from './statusContent';

/** What the card says about an ordered line for which the app knows no delivery. */
const WITHOUT_DELIVERY: readonly (LineStatus | null)[] = ['simOrdered', 'portInOrdered', 'portInRunning'];

/** Tells a customer who can't use a line yet why that is, and offers the next step. */
export function LatestOrderCard() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(lineStatusSelector);
  const areDeliveriesRead = useAppSelector(lastDeliveriesReadSelector) !== 'none';
  // In the web build, the dashboard's load doesn't read the deliveries.
  const needsDeliveries = !areDeliveriesRead && WITHOUT_DELIVERY.includes(status);
  useEffect(() => {
    if (needsDeliveries) dispatch(fetchDeliveryResources());
  }, [dispatch, needsDeliveries]);
  return status && !needsDeliveries && <NextStep status={status} />;
}

function NextStep({ status }: { status: LineStatus }) {
  const dispatch = useAppDispatch();
  const { dark } = useThemeColors();
  const line = useAppSelector(currentSubscriptionSelector);
  const isLoading = useIsLoading(status === 'identityCheck' ? 'checkIdStatus' : 'dashboard');
  const [dialog, setDialog] = useState<'unsuspend' | 'help'>();
  const closeDialog = () => setDialog(undefined);

  function checkIdentity() {
    // Forget a SIM swap that the customer gave up. Otherwise a passed check would carry it out, on the current line.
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

import type { Action } from '@reduxjs/toolkit';

import { useActivationSteps } from '@/features/ordering/components';
import { activateSim, confirmPlan } from '@/features/ordering/state';
import { changePlan, updateChangePlanDate } from '@/features/plans/state';
import { back } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import * as payments from '../../state';
import { creditWallet, paymentAmountSelector, setPaymentMethod, type EWalletChannel } from '../../state';
import { SelectPayment } from './SelectPayment';

interface PurchaseChooserProps {
  totalStep?: number;
  byRegisteredMean: (amount: number) => readonly Action[];
  byCard: () => Action;
  byBank: () => Action;
  byEWallet: (channel: EWalletChannel) => Action;
}

/** Here a press starts the payment. */
function PurchaseChooser({ totalStep, byRegisteredMean, byCard, byBank, byEWallet }: PurchaseChooserProps) {
  const dispatch = useAppDispatch();
  const amount = useAppSelector(paymentAmountSelector) ?? 0;
  return (
    <SelectPayment
      totalStep={totalStep}
      onChoose={method => {
        if (method === 'default') byRegisteredMean(amount).forEach(action => dispatch(action));
        else if (method === 'creditcard') dispatch(byCard());
        else if (method === 'onlinebanking') dispatch(byBank());
        else dispatch(byEWallet(method));
      }}
    />
  );
}

/** Only notes the choice: the wallet form pays. */
export function SelectPaymentDuringCreditWallet() {
  const dispatch = useAppDispatch();
  return (
    <SelectPayment
      onChoose={method => {
        dispatch(setPaymentMethod(method));
        back();
      }}
    />
  );
}

export const SelectPaymentDuringTopUp = () => (
  <PurchaseChooser
    byRegisteredMean={amount => [creditWallet(amount, 'topUp')]}
    byCard={payments.refreshPaymentDetailsDuringTopUp}
    byBank={payments.startMolpayTopUp}
    byEWallet={payments.startEWalletTopUp}
  />
);

export const SelectPaymentDuringPowerPass = () => (
  <PurchaseChooser
    byRegisteredMean={amount => [creditWallet(amount, 'powerpass')]}
    byCard={payments.refreshPaymentDetailsDuringTopUp}
    byBank={payments.startMolpayPowerPass}
    byEWallet={payments.startEWalletPowerPass}
  />
);

export const SelectPaymentDuringRoaming = () => (
  <PurchaseChooser
    byRegisteredMean={amount => [creditWallet(amount, 'roaming')]}
    byCard={payments.refreshPaymentDetailsDuringRoaming}
    byBank={payments.startMolpayRoaming}
    byEWallet={payments.startEWalletRoaming}
  />
);

// In the flows below the platform charges the registered means itself, as if the chooser had been skipped.

export const SelectPaymentDuringTurnBackOn = () => (
  <PurchaseChooser
    byRegisteredMean={() => [updateChangePlanDate(null), changePlan(true)]}
    byCard={payments.refreshPaymentDetailsDuringTurnBackOn}
    byBank={payments.startMolpayTurnBackOn}
    byEWallet={payments.startEWalletTurnBackOn}
  />
);

export const SelectPaymentDuringActivation = () => (
  <PurchaseChooser
    totalStep={useActivationSteps()}
    byRegisteredMean={() => [activateSim()]}
    byCard={payments.refreshPaymentDetailsDuringActivate}
    byBank={payments.startMolpayActivation}
    byEWallet={payments.startEWalletActivation}
  />
);

export const SelectPaymentDuringOrderSim = () => (
  <PurchaseChooser
    totalStep={3}
    byRegisteredMean={() => [confirmPlan()]}
    byCard={payments.refreshPaymentDetailsDuringOrderSim}
    byBank={payments.startMolpayOrderSim}
    byEWallet={payments.startEWalletOrderSim}
  />
);

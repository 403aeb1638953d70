import { useState } from 'react';
import { useStore } from 'react-redux';

import { PressGuard } from '@/device/PressGuard';
import { useActivationProgress, useOrderProgress, type Progress } from '@/features/ordering/components';
import { CS } from '@/kit';
import { back } from '@/services/navigation';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import {
  paymentAmountSelector,
  paymentBy,
  purchaseToPaySelector,
  setPaymentMethod,
  type SelectedPaymentMethod,
} from '../../state';
import { SelectPayment } from './SelectPayment';

/** Only stores the choice. The customer pays on the top-up form. */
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

/** The customer pays for the stored purchase by choosing a method. */
function PurchaseChooser({ progress }: { progress?: Progress }) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const due = useAppSelector(state => (purchaseToPaySelector(state) ? paymentAmountSelector(state) : null));
  // Nothing is due once the purchase is ordered. The row stays, so that nothing moves while the customer waits.
  const [dueNow, setDueNow] = useState(due);
  if (due !== null && due !== dueNow) setDueNow(due);
  const choose = (method: SelectedPaymentMethod) => void dispatch(paymentBy(store.getState(), method));
  return (
    <PressGuard style={CS.flex}>
      <SelectPayment progress={progress} dueNow={dueNow} onChoose={choose} />
    </PressGuard>
  );
}

export const SelectPaymentDuringTopUp = () => <PurchaseChooser />;
export const SelectPaymentDuringPowerPass = () => <PurchaseChooser />;
export const SelectPaymentDuringRoaming = () => <PurchaseChooser />;
export const SelectPaymentDuringTurnBackOn = () => <PurchaseChooser />;
export const SelectPaymentDuringActivation = () => <PurchaseChooser progress={useActivationProgress('checkout')} />;
export const SelectPaymentDuringOrderSim = () => <PurchaseChooser progress={useOrderProgress('checkout')} />;

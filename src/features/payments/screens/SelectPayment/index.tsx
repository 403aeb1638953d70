import { useStore } from 'react-redux';

import { useActivationProgress, useOrderProgress, type Progress } from '@/features/ordering/components';
import { back } from '@/services/navigation';
import { useAppDispatch, type RootState } from '@/services/store';

import { paymentBy, setPaymentMethod } from '../../state';
import { SelectPayment } from './SelectPayment';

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

/** Here a press pays for the stored purchase. */
function PurchaseChooser({ progress }: { progress?: Progress }) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  return <SelectPayment progress={progress} onChoose={method => dispatch(paymentBy(store.getState(), method))} />;
}

export const SelectPaymentDuringTopUp = () => <PurchaseChooser />;
export const SelectPaymentDuringPowerPass = () => <PurchaseChooser />;
export const SelectPaymentDuringRoaming = () => <PurchaseChooser />;
export const SelectPaymentDuringTurnBackOn = () => <PurchaseChooser />;
export const SelectPaymentDuringActivation = () => <PurchaseChooser progress={useActivationProgress('checkout')} />;
export const SelectPaymentDuringOrderSim = () => <PurchaseChooser progress={useOrderProgress('checkout')} />;

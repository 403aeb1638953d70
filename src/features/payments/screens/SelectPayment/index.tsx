import { useStore } from 'react-redux';

import { useActivationSteps } from '@/features/ordering/components';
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
function PurchaseChooser({ totalStep }: { totalStep?: number }) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  return <SelectPayment totalStep={totalStep} onChoose={method => dispatch(paymentBy(store.getState(), method))} />;
}

export const SelectPaymentDuringTopUp = () => <PurchaseChooser />;
export const SelectPaymentDuringPowerPass = () => <PurchaseChooser />;
export const SelectPaymentDuringRoaming = () => <PurchaseChooser />;
export const SelectPaymentDuringTurnBackOn = () => <PurchaseChooser />;
export const SelectPaymentDuringActivation = () => <PurchaseChooser totalStep={useActivationSteps()} />;
export const SelectPaymentDuringOrderSim = () => <PurchaseChooser totalStep={3} />;

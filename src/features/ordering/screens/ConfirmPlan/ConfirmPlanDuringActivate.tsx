import { shallowEqual } from 'react-redux';

import {
  customerFullNameSelector,
  customerIdNumberSelector,
  hasCustomPaymentMeanSelector,
} from '@/features/account/state';
import { ActivationBackGuard, useCheckoutCheckpoint } from '@/features/activation/components';
import { activationBillSelector, confirmActivation, isActivationCompleteSelector } from '@/features/activation/state';
import { isEsimSelector, SIMSerialNumberSelector } from '@/features/lines/state';
import { demandsBoostSelector } from '@/features/loyalty/state';
import { PayerNote } from '@/features/payments/components';
import { OrderSummary } from '@/features/plans/components';
import { t } from '@/i18n';
import { useAppDispatch, useAppSelector, type RootState } from '@/services/store';

import { useActivationProgress } from '../../components/progress';
import { ConfirmPlan } from './ConfirmPlan';
import type { ActivationFacts } from './CustomerBox';
import { trackOffer } from './offerThunks';
import { testCardPress, useCheckout } from './useCheckout';

const factsSelector = (state: RootState): ActivationFacts => ({
  name: customerFullNameSelector(state),
  idNumber: customerIdNumberSelector(state),
  serial: SIMSerialNumberSelector(state),
  isEsim: isEsimSelector(state),
});

export function ConfirmPlanDuringActivate() {
  const dispatch = useAppDispatch();
  const { isBusy, summary } = useCheckout();
  const isComplete = useAppSelector(isActivationCompleteSelector);
  const hasMean = useAppSelector(hasCustomPaymentMeanSelector);
  const bill = useAppSelector(activationBillSelector, shallowEqual);
  const demandsBoost = useAppSelector(demandsBoostSelector);
  useCheckoutCheckpoint();

  function confirm() {
    dispatch(trackOffer('af_initiated_checkout'));
    dispatch(confirmActivation());
  }

  return (
    <ConfirmPlan
      {...summary}
      bill={bill}
      during="activateSim"
      progress={useActivationProgress('checkout')}
      activationFacts={useAppSelector(factsSelector, shallowEqual)}
      hiddenSums={{ hideYourNewPlan: true, hideOnlyCharge: true }}
      editPlanRoute="recommendedPlanDuringConfirmation"
      footer={
        <OrderSummary
          label={t('totalPayable')}
          bill={bill}
          buttonLabel={t('proceedToPayment')}
          buttonDisabled={isBusy || !isComplete}
          isLoading={isBusy}
          onPress={confirm}
          {...(!hasMean && testCardPress(card => dispatch(confirmActivation(card))))}
        >
          {!demandsBoost && <PayerNote cents={bill.total} />}
        </OrderSummary>
      }
    >
      <ActivationBackGuard />
    </ConfirmPlan>
  );
}

import { useLayoutEffect } from 'react';

import { canSkipSelectPayment } from '@/features/payments/state';
import { OrderSummary } from '@/features/plans/components';
import { newOfferOptionsSelector } from '@/features/plans/state';
import { t } from '@/i18n';
import { OfferButton } from '@/kit';
import { pop } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  deliveryFeeSelector,
  deliveryMethodSelector,
  isOrderingReplacementSimSelector,
  openOrderCheckout,
  orderStepsSelector,
  submitOrderCheckout,
} from '../../state';
import { ConfirmPlan } from './ConfirmPlan';
import { DeliveryInfo } from './DeliveryInfo';
import { trackOffer } from './offerThunks';
import { testCardPress, useCheckout } from './useCheckout';

export function ConfirmPlanDuringSignUp() {
  const dispatch = useAppDispatch();
  const { isBusy, summary } = useCheckout({ verifiesBonuses: true });
  const method = useAppSelector(deliveryMethodSelector);
  const fee = useAppSelector(deliveryFeeSelector);
  const needsPayment = !useAppSelector(state => canSkipSelectPayment(state, fee));
  const isOrdering = useIsLoading('confirmPlan');
  const isReplacement = useAppSelector(isOrderingReplacementSimSelector);
  const hasPlan = useAppSelector(newOfferOptionsSelector).length > 0;
  useLayoutEffect(() => void dispatch(openOrderCheckout()), [dispatch]);

  function submit() {
    dispatch(trackOffer('af_initiated_checkout'));
    dispatch(submitOrderCheckout());
  }

  const footer =
    method && fee === 0 ? (
      <OfferButton text={t('confirm')} disabled={isBusy} isLoading={isOrdering} onPress={submit} />
    ) : (
      <OrderSummary
        type="confirmPlan"
        label={t('SignUp.DeliveryMethod.noDeliveryType')}
        totalPrice={fee}
        hidePeriodicity
        buttonLabel={t('proceedToPayment')}
        buttonDisabled={isBusy}
        isLoading={isBusy}
        onPress={submit}
        {...(needsPayment && testCardPress(card => dispatch(submitOrderCheckout(card))))}
      />
    );

  return (
    <ConfirmPlan
      {...summary}
      during="orderSim"
      steps={useAppSelector(orderStepsSelector)}
      bareSim={isReplacement ? 'replacement' : hasPlan ? undefined : 'free'}
      hiddenSums={{ hideSubtotal: true }}
      editPlanRoute="editPlanDuringSignUp"
      footer={footer}
    >
      {method && <DeliveryInfo method={method} onEdit={() => pop(method.type === 'DROPSHIP' ? 3 : 2)} />}
    </ConfirmPlan>
  );
}

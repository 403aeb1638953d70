import { useLayoutEffect } from 'react';
import { shallowEqual } from 'react-redux';

import { PayerNote } from '@/features/payments/components';
import { payerSelector } from '@/features/payments/state';
import { OrderSummary } from '@/features/plans/components';
import { newOfferBillSelector, newOfferOptionsSelector } from '@/features/plans/state';
import { t } from '@/i18n';
import { OfferButton } from '@/kit';
import { returnTo } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { useOrderProgress } from '../../components/progress';
import {
  deliveryBillSelector,
  deliveryMethodSelector,
  isOrderingReplacementSimSelector,
  openOrderCheckout,
  submitOrderCheckout,
} from '../../state';
import { ConfirmPlan } from './ConfirmPlan';
import { DeliveryInfo } from './DeliveryInfo';
import { trackOffer } from './offerThunks';
import { testCardPress, useCheckout } from './useCheckout';

export function ConfirmPlanDuringSignUp() {
  const dispatch = useAppDispatch();
  const { isBusy, summary } = useCheckout();
  const method = useAppSelector(deliveryMethodSelector);
  const deliveryBill = useAppSelector(deliveryBillSelector, shallowEqual);
  const needsPayment = useAppSelector(state => payerSelector(state, deliveryBill.total) === 'choice');
  const isOrdering = useIsLoading('confirmPlan');
  const isReplacement = useAppSelector(isOrderingReplacementSimSelector);
  const hasPlan = useAppSelector(newOfferOptionsSelector).length > 0;
  useLayoutEffect(() => void dispatch(openOrderCheckout()), [dispatch]);

  function submit() {
    dispatch(trackOffer('af_initiated_checkout'));
    dispatch(submitOrderCheckout());
  }

  const editDelivery = () => returnTo({ name: method?.type === 'STANDARD' ? 'deliveryAddress' : 'deliveryMethod' });

  const footer =
    method && deliveryBill.total === 0 ? (
      <OfferButton text={t('confirm')} disabled={isBusy} isLoading={isOrdering} onPress={submit} />
    ) : (
      <OrderSummary
        label={t('SignUp.DeliveryMethod.noDeliveryType')}
        bill={deliveryBill}
        hidePeriodicity
        buttonLabel={t('proceedToPayment')}
        buttonDisabled={isBusy}
        isLoading={isBusy}
        onPress={submit}
        {...(needsPayment && testCardPress(card => dispatch(submitOrderCheckout(card))))}
      >
        <PayerNote cents={deliveryBill.total} />
      </OrderSummary>
    );

  return (
    <ConfirmPlan
      {...summary}
      bill={useAppSelector(newOfferBillSelector, shallowEqual)}
      during="orderSim"
      progress={useOrderProgress('checkout')}
      bareSim={isReplacement ? 'replacement' : hasPlan ? undefined : 'free'}
      hiddenSums={{ hideSubtotal: true }}
      editPlanRoute="editPlanDuringSignUp"
      footer={footer}
    >
      {method && <DeliveryInfo method={method} onEdit={editDelivery} />}
    </ConfirmPlan>
  );
}

import { shallowEqual } from 'react-redux';

import { priceKeySelector } from '@/features/account/state';
import { t } from '@/i18n';
import { useAppSelector, type RootState } from '@/services/store';

import { OrderSummary, type OrderSummaryProps } from '../components';
import { billOf, isNewOfferValidSelector, newOfferDraftBillSelector } from '../state';
import { useOneStep } from './steps';

interface OfferBarProps extends Pick<OrderSummaryProps, 'buttonDisabled' | 'isLoading'> {
  onNext: () => void;
  /**
   * True until the customer has picked a plan on this page. The offer in the store is still an earlier one, so the bar
   * shows a price of 0.
   */
  isUnchosen?: boolean;
}

const nothingSelector = (state: RootState) => billOf({ priceKey: priceKeySelector(state) });

/** The offer's monthly price, with the button to the next step. The button works once the offer is valid. */
export function OfferBar({ isUnchosen, buttonDisabled, isLoading, onNext }: OfferBarProps) {
  const bill = useAppSelector(isUnchosen ? nothingSelector : newOfferDraftBillSelector, shallowEqual);
  const isValid = useAppSelector(isNewOfferValidSelector);
  return (
    <OrderSummary
      label={t('yourNewPlan')}
      bill={bill}
      buttonLabel={t('next')}
      buttonDisabled={buttonDisabled || isUnchosen || !isValid}
      isLoading={isLoading}
      onPress={useOneStep(onNext)}
    />
  );
}

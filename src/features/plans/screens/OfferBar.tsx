import { isExemptedFromTaxSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { useAppSelector } from '@/services/store';

import { OrderSummary, type OrderSummaryProps } from '../components';
import { isNewOfferValidSelector, newOfferPriceSelector } from '../state';
import { useOneStep } from './steps';

interface OfferBarProps extends Pick<OrderSummaryProps, 'totalPrice' | 'buttonDisabled' | 'isLoading'> {
  onNext: () => void;
  /** Tells those who pay tax that the price includes it. */
  withTaxNote?: boolean;
}

/** The offer's monthly price, and the way on from a step once the offer is valid. */
export function OfferBar({ totalPrice, buttonDisabled, isLoading, onNext, withTaxNote }: OfferBarProps) {
  const price = useAppSelector(newOfferPriceSelector);
  const isValid = useAppSelector(isNewOfferValidSelector);
  const isExempt = useAppSelector(isExemptedFromTaxSelector);
  return (
    <OrderSummary
      label={t('yourNewPlan')}
      totalPrice={totalPrice ?? price}
      isExemptedFromTax={withTaxNote ? isExempt : undefined}
      buttonLabel={t('next')}
      buttonDisabled={buttonDisabled || !isValid}
      isLoading={isLoading}
      onPress={useOneStep(onNext)}
    />
  );
}

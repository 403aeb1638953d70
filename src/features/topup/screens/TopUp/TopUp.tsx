import type { ReactNode } from 'react';

import { OptionSlider, OrderSummary, type OrderSummaryProps } from '@/features/plans/components';
import { TermsLine } from '@/kit';
import type { AvailableTopUps, TopUpOffer } from '@/platform';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { chooseTopUps, selectedOffersSelector } from '../../state';
import { useBasketBill, useEmptyBasket, usePriceList } from '../parts/hooks';
import { MissingOffers, OfferPage } from '../parts/OfferPage';

const amountOf = ({ characteristic }: TopUpOffer) => Number(characteristic?.value ?? 0);

/** A list for each group. The customer can choose one offer from each. */
function TopUpSliders({ groups }: { groups: AvailableTopUps }) {
  const dispatch = useAppDispatch();
  const selected = useAppSelector(selectedOffersSelector);
  return Object.entries(groups).map(([type, offers]) => (
    <OptionSlider
      key={type}
      screen="TopUp"
      name={type}
      options={[...offers].sort((a, b) => amountOf(a) - amountOf(b))}
      selectedOptions={selected}
      hideUnlimitedSlider
      onSelect={(toAdd, toRemove) => dispatch(chooseTopUps(toAdd, toRemove))}
    />
  ));
}

interface TopUpProps {
  groups: AvailableTopUps;
  /** Above the lists. */
  intro?: ReactNode;
  summary: Pick<OrderSummaryProps, 'label' | 'additionalMessage'>;
  /** Below the total. */
  controls: ReactNode;
}

/** The customer chooses data, calls and texts here: for the phone itself, for its hotspot, or to call abroad. */
export function TopUp({ groups, intro, summary, controls }: TopUpProps) {
  useEmptyBasket();
  const hasOffers = Object.keys(groups).length > 0;
  const priceList = usePriceList({ hasOffers });
  const bill = useBasketBill();

  const footer = (
    <>
      {(hasOffers || priceList.isLoading) && <OrderSummary {...summary} bill={bill} hidePeriodicity />}
      {controls}
    </>
  );

  return (
    <OfferPage priceList={priceList} hasOffers={hasOffers} footer={footer}>
      {intro}
      {hasOffers ? <TopUpSliders groups={groups} /> : <MissingOffers priceList={priceList} />}
      <TermsLine />
    </OfferPage>
  );
}

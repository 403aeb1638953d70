import { useEffect, useEffectEvent } from 'react';

import { OrderSummary, TopUpSummary } from '@/features/plans/components';
import { t } from '@/i18n';
import { FooterPage } from '@/kit';
import type { TopUpOffer } from '@/platform';
import { trackAnalyticsEvent } from '@/services/analytics';
import { sortBy } from '@/services/format/sorting';
import type { ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { TopUpPostRequestModal } from '../components';
import {
  isTopUpsValidSelector,
  paidTopUp,
  payForTopUps,
  selectedOffersSelector,
  topUp,
  type TopUpDuring,
} from '../state';
import { BuyButton } from './parts/BuyButton';
import { useBasketBill, useOwnBasket, useValidityLine } from './parts/hooks';

/**
 * Whether this page sells a kind of top-up. The page ignores the other kinds. Otherwise a link could name a reward
 * here, and the customer would claim it when she presses "Pay".
 */
const KINDS: Readonly<Record<TopUpDuring, boolean>> = {
  booster: true,
  hotspot: true,
  addons_booster: true,
  topup: false,
  idd: false,
  powerpass: false,
  powerPass: false,
  rlh: false,
  rewards: false,
  birthday: false,
};

const isSoldHere = (kind: unknown): kind is TopUpDuring =>
  Object.entries(KINDS).some(([each, isSold]) => isSold && each === kind);

const isAddOn = ({ type }: TopUpOffer) => type.includes('ADD_ON');

/** The bill for the selection, and the button that buys it. */
export function TopUpConfirmation({ route: { params } }: ScreenProps) {
  useOwnBasket();
  const dispatch = useAppDispatch();
  const offers = useAppSelector(selectedOffersSelector);
  const hasBasePlan = useAppSelector(isTopUpsValidSelector);
  const bill = useBasketBill();
  const validity = useValidityLine();

  const kind = isSoldHere(params?.title) ? params.title : undefined;
  const canBuy = offers.length > 0 && (hasBasePlan || params?.basePlanNotRequired === true);
  const orders = { order: paidTopUp(kind), orderAtOnce: topUp(kind) };
  const pay = () => dispatch(payForTopUps({ during: 'topUp', total: bill.total, ...orders }));

  const trackBasket = useEffectEvent(() => {
    for (const { name, type } of offers) {
      trackAnalyticsEvent('af_add_to_cart', { af_content_id: name, af_content_type: type });
    }
  });
  useEffect(() => trackBasket(), []);

  const footer = (
    <>
      <OrderSummary label={t('yourTopUp')} bill={bill} additionalMessage={validity} hidePeriodicity />
      <BuyButton
        text={t('pay')}
        disabled={!canBuy}
        question={{ title: t('booster.confirmBooster'), text: validity, cents: bill.total, onConfirm: pay }}
      />
    </>
  );

  const allowances = offers.filter(offer => !isAddOn(offer));
  return (
    <FooterPage footer={footer}>
      <TopUpSummary bill={bill} options={{ creditable: sortBy(allowances, 'type'), service: offers.filter(isAddOn) }} />
      <TopUpPostRequestModal />
    </FooterPage>
  );
}

/*
 * Puts the list of passes, the order summary, the voucher row and the buy button on one page. The
 * store joins them: a tap on a row dispatches the choice, and the selected offer comes back
 * through its selector to mark the row and to reach the buy button. If there is no pass to list,
 * MissingOffers takes the place of the rows and gets the state of the price list.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { priceKeySelector } from '@/features/account/state';
import { OrderSummary } from '@/features/plans/components';
import { has, t } from '@/i18n';
import { BulletList, Heading, pageColumn, SloganBanner, TermsLine } from '@/kit';
import type { TopUpOffer } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { formatAmount } from '@/services/format/prices';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { TopUpPostRequestModal } from '../../components';
import { availableSachetTopUpsSelector, chooseTopUps, selectedOffersSelector } from '../../state';
import { useBasketBill, useEmptyBasket, usePriceList } from '../parts/hooks';
import { MissingOffers, OfferPage } from '../parts/OfferPage';
import { PassRow } from '../parts/PassRow';
import { VoucherRow } from '../parts/VoucherRow';
import { BuyPowerPass } from './BuyPowerPass';
import { listedPasses } from './passes';

const NOTES = ['Sachet.info.one', 'Sachet.info.two', 'Sachet.info.three'] as const;

/**
 * The rows keep no state of their own. The mark comes from chosen alone, compared by ouid.
 */
function Passes({ passes, chosen }: { passes: readonly TopUpOffer[]; chosen?: TopUpOffer }) {
  const dispatch = useAppDispatch();
  const priceKey = useAppSelector(priceKeySelector);

  return (
    <View role="radiogroup" aria-label={t('Sachet.pleaseSelect')} style={styles.passes}>
      {passes.map(pass => {
        // The key is built from the pass's name, so a text for it may be missing. The row then
        // goes without a description.
        const validity = `catalog.validity.${pass.name}`;
        // priceKey picks which of the pass's amounts to show. An amount of 0 becomes the word for
        // free in capitals.
        const price = pass.price[priceKey];
        return (
          <PassRow
            key={pass.ouid}
            type={pass.type}
            title={formatValue(pass.characteristic?.value, pass.characteristic?.unit) ?? t('Sachet.powerPass')}
            description={has(validity) ? t(validity) : undefined}
            price={price === 0 ? t('prices.free').toUpperCase() : formatAmount(price)}
            selected={pass.ouid === chosen?.ouid}
            onPress={() => dispatch(chooseTopUps(pass, chosen))}
          />
        );
      })}
    </View>
  );
}

/** Sells data or calls for a few hours, on top of the plan. */
export function PowerPass() {
  useEmptyBasket();
  const passes = listedPasses(useAppSelector(availableSachetTopUpsSelector));
  // listedPasses leaves out passes for texts, so this is false even if the platform offers nothing
  // but those.
  const hasOffers = passes.length > 0;
  const priceList = usePriceList({ isKnown: hasOffers });
  // With nothing selected, chosen is undefined: no row is marked and the buy button is disabled.
  const [chosen] = useAppSelector(selectedOffersSelector);
  const bill = useBasketBill();

  const footer = (
    <>
      <OrderSummary label={t('Sachet.yourPowerPass')} bill={bill} hidePeriodicity />
      <VoucherRow />
      <BuyPowerPass pass={chosen} />
    </>
  );

  return (
    <OfferPage priceList={priceList} hasOffers={hasOffers} footer={footer} contentContainerStyle={styles.page}>
      <SloganBanner picture={currentTheme.getPowerPassBanner} slogan={t('Dashboard.TopUp.bannerText')} />
      <View style={styles.column}>
        {hasOffers ? <Passes passes={passes} chosen={chosen} /> : <MissingOffers priceList={priceList} compact />}
        <View>
          <Heading mb={8}>{t('Dashboard.MyWallet.infoTitle')}</Heading>
          <BulletList points={NOTES.map(note => t(note))} />
        </View>
        <TermsLine />
      </View>
      <TopUpPostRequestModal />
    </OfferPage>
  );
}

const styles = StyleSheet.create({
  // The banner is as wide as the page. Only the column below it has margins.
  page: { maxWidth: '100%', paddingHorizontal: 0, paddingTop: 0 },
  column: { ...pageColumn, gap: 20 },
  passes: { gap: 8 },
});

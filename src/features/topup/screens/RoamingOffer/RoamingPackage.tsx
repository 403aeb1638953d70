/*
 * Shows what the group's package includes and sells it. The bundle from the store decides the
 * page: without one it asks the customer to refresh and the button is disabled, and with one
 * RoamingFooter adds the bill and the question before the payment. roamingBundleToOptions serves
 * both the rows on the page and the data amount in the question.
 */
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { priceKeySelector } from '@/features/account/state';
import { InternationalHeader } from '@/features/dashboard/components';
import { BillRow, BillSection, OrderSummary } from '@/features/plans/components';
import { billOf } from '@/features/plans/state';
import { t } from '@/i18n';
import { OfferButton } from '@/kit';
import type { RoamingBundle } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { sortOptions } from '@/services/format/sorting';
import { back } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  buyRoamingPackage,
  canBuySelectedRoamingPackageSelector,
  payForTopUps,
  selectedRoamingPackageSelector,
} from '../../state';
import { BuyButton, type Question } from '../parts/BuyButton';
import { MissingOffers, OfferPage } from '../parts/OfferPage';
import { buyLabel, RoamingNotes, useRoamingPriceList } from './parts';
import { daysText, selectionText } from './passTexts';

/** Lists what a package includes: data first, then calls, then texts. */
function roamingBundleToOptions({ characteristics }: RoamingBundle) {
  // Keeps a characteristic if its name contains DATA, SMS or VOICE. ROAMING1_RAW_DATA contains
  // DATA as well, so RAW is ruled out separately, or data would be listed twice. ROAMING1_SPEED
  // matches no word and gives an empty array, which flatMap drops. For texts the unit is fixed to
  // SMS, whatever the record says.
  const options = Object.entries(characteristics).flatMap(([name, { value, unit }]) => {
    const type = (['DATA', 'SMS', 'VOICE'] as const).find(word => name.includes(word));
    return type && !name.includes('RAW')
      ? [{ name, type, amount: formatValue(value, type === 'SMS' ? 'SMS' : unit) }]
      : [];
  });
  return sortOptions(options);
}

/**
 * A component of its own, so that its bill and texts can count on a bundle. The page can leave it
 * out as a whole, but couldn't skip single hooks.
 */
function RoamingFooter({ group, bundle }: { group: string; bundle: RoamingBundle }) {
  const dispatch = useAppDispatch();
  // Takes no voucher, unlike the footer for day passes.
  const bill = billOf({ price: bundle.price, priceKey: useAppSelector(priceKeySelector) });
  const canBuy = useAppSelector(canBuySelectedRoamingPackageSelector);

  // The amount is an empty text if the package has no data. The validity comes from the plan cycle
  // in the configuration and not from the bundle.
  const text = selectionText({
    data: roamingBundleToOptions(bundle).find(({ type }) => type === 'DATA')?.amount ?? '',
    zone: t('RoamingOffer.zonePass', { zone: group }),
    validity: daysText(AppConfig.planCycle),
  });
  const buy = () => dispatch(payForTopUps({ during: 'roaming', total: bill.total, order: buyRoamingPackage() }));
  // The line may be suspended while the dialog is open.
  const question: Question = canBuy
    ? { icon: 'cart', text, cents: bill.total, onConfirm: buy }
    : { icon: 'exclamation-mark', title: t('error.modal.title'), text, confirmText: t('back'), onConfirm: back };

  return (
    <>
      <OrderSummary label={t('RoamingOffer.RoamingPackage.yourPlan')} bill={bill} />
      <BuyButton text={buyLabel(false)} disabled={!canBuy} question={question} />
    </>
  );
}

/** Sells the package for a group of countries that have no day passes. Each group has only one. */
export function RoamingPackage({ group }: { group: string }) {
  const priceList = useRoamingPriceList();
  const bundle = useAppSelector(selectedRoamingPackageSelector);
  // The button without a bundle has the same label as the one in RoamingFooter, so its words don't
  // change when the bundle arrives.
  const footer = bundle ? (
    <RoamingFooter group={group} bundle={bundle} />
  ) : (
    <OfferButton text={buyLabel(false)} disabled />
  );

  return (
    <OfferPage priceList={priceList} hasOffers={bundle !== undefined} footer={footer}>
      <InternationalHeader
        title={t('RoamingOffer.RoamingPackage.offerName', { zone: group })}
        image={currentTheme.roamingPackOfferImage}
        imageStyle={styles.picture}
      />
      {bundle ? (
        <BillSection>
          {roamingBundleToOptions(bundle).map(({ name, type, amount }) => (
            <BillRow key={name} label={t(`catalog.${type}_CREDIT`)} amount={amount} />
          ))}
        </BillSection>
      ) : (
        <MissingOffers priceList={priceList} rows={1} text={t('RoamingOffer.pullToRefresh')} compact />
      )}
      <RoamingNotes />
    </OfferPage>
  );
}

const styles = StyleSheet.create({ picture: { width: 48, height: 48 } });

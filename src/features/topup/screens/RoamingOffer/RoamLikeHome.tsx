/*
 * Lists the day passes from the store and hands the tapped one to the footer that sells it. The
 * passes are fetched as the page mounts and again on a refresh. A choice lives in two places: the
 * pass in the store, and a local flag that it was made on this visit. The marked row and the
 * footer depend on both together.
 */
import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppConfig } from '@/config';
import type { IddZone } from '@/config/countries';
import { priceKeySelector } from '@/features/account/state';
import { InternationalHeader } from '@/features/dashboard/components';
import { fetchRoamingBundles } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { Heading, Separator } from '@/kit';
import type { RoamingBundle } from '@/platform';
import { formatPrice } from '@/services/format/prices';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  chooseRoamingPass,
  roamingCountrySelector,
  roamingPackageSelector,
  selectedRoamingPackageCountryIdSelector,
  selectedRoamingPackageSelector,
} from '../../state';
import { MissingOffers, OfferPage } from '../parts/OfferPage';
import { PassRow } from '../parts/PassRow';
import { RoamingNotes, useRoamingPriceList } from './parts';
import { passTitle } from './passTexts';
import { RoamLikeHomeOrderFooter } from './RoamLikeHomeOrderFooter';

/**
 * Orders by dutyFreeAmount, whichever amount priceKey shows in the rows: 500 comes before 1000,
 * because 500 - 1000 is negative.
 */
const cheapestFirst = (a: RoamingBundle, b: RoamingBundle) => a.price.dutyFreeAmount - b.price.dutyFreeAmount;

/** The day passes of the chosen country's zone. */
export function RoamLikeHome({ zone }: { zone: IddZone }) {
  const dispatch = useAppDispatch();
  const priceList = useRoamingPriceList();
  const passes = useAppSelector(roamingPackageSelector);
  const priceKey = useAppSelector(priceKeySelector);
  const country = useAppSelector(roamingCountrySelector);
  const countryId = useAppSelector(selectedRoamingPackageCountryIdSelector);
  const hasOffers = passes.length > 0;

  // Until she taps, ignore the pass in the store: it may be from an earlier visit.
  const [hasTapped, setHasTapped] = useState(false);
  // Undefined leaves the rows unmarked and the buy button disabled. The selector closes over
  // hasTapped, so the render after the tap reads the pass from the store.
  const chosen = useAppSelector(state => (hasTapped ? selectedRoamingPackageSelector(state) : undefined));

  // A layout effect runs before the first paint, so whatever the dispatch changes at once is
  // already in the first picture the customer sees.
  useLayoutEffect(() => {
    dispatch(fetchRoamingBundles());
  }, [dispatch]);

  function choose(pass: RoamingBundle) {
    // The store comes first. With the flag set before it, a render in between could show the pass
    // of an earlier visit as chosen.
    dispatch(chooseRoamingPass(pass));
    setHasTapped(true);
  }

  // The rows are sorted in a copy, because sort works in place and would reorder the array that
  // the selector returned.
  return (
    <OfferPage
      priceList={priceList}
      hasOffers={hasOffers}
      footer={<RoamLikeHomeOrderFooter zone={zone} pass={chosen} />}
    >
      <InternationalHeader title={t('RoamingOffer.useInCountry', { country })} roamingCountryId={countryId} />
      <Separator noMargin />
      <View>
        <Heading gray size={18} mb={12}>
          {t('RoamingOffer.selectARoamingPass')}
        </Heading>
        {hasOffers ? (
          <View role="radiogroup" aria-label={t('RoamingOffer.selectARoamingPass')} style={styles.passes}>
            {[...passes].sort(cheapestFirst).map(pass => (
              <PassRow
                key={pass.ouid}
                title={passTitle(pass, zone)}
                price={`${AppConfig.currency} ${formatPrice(pass.price[priceKey])}`}
                selected={pass.name === chosen?.name}
                onPress={() => choose(pass)}
              />
            ))}
          </View>
        ) : (
          <MissingOffers priceList={priceList} rows={2} compact />
        )}
      </View>
      <Separator noMargin />
      <RoamingNotes />
    </OfferPage>
  );
}

const styles = StyleSheet.create({ passes: { gap: 8 } });

/*
 * Holds what the pages for day passes and for packages share: the state of the roaming price list,
 * the label of the buy button and the notes below the offer.
 */
import { StyleSheet, View } from 'react-native';

import { TwoColumnsList } from '@/features/dashboard/components';
import { fetchRoamingBundles } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { useAppDispatch, useIsLoading } from '@/services/store';

import type { PriceList } from '../parts/hooks';

/**
 * Returns a PriceList, so OfferPage and MissingOffers can take it like that of usePriceList. void
 * drops the result of the dispatch.
 */
export function useRoamingPriceList(): PriceList {
  const dispatch = useAppDispatch();
  return { isLoading: useIsLoading('roamingOffer'), refresh: () => void dispatch(fetchRoamingBundles()) };
}

export const buyLabel = (holdsPass: boolean) =>
  t(holdsPass ? 'RoamingOffer.RoamingPackage.buyAgain' : 'RoamingOffer.RoamingPackage.confirmButton');

/**
 * Each topic makes two keys, such as validity and validityDescription, so a new one needs both
 * texts.
 */
const TOPICS = ['validity', 'renewal', 'more'] as const;

export function RoamingNotes() {
  return (
    <View style={styles.notes}>
      {TOPICS.map(topic => (
        <TwoColumnsList
          key={topic}
          title={t(`RoamingOffer.RoamingPackage.${topic}`)}
          text={t(`RoamingOffer.RoamingPackage.${topic}Description`)}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ notes: { gap: 12 } });

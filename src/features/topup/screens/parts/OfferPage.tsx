import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { FooterPage, ListState, RefreshControl, type FooterPageProps } from '@/kit';

import type { PriceList } from './hooks';

interface OfferPageProps extends FooterPageProps {
  priceList: PriceList;
  hasOffers: boolean;
}

/** A page of offers. They scroll and can be pulled for a new read, while the total and its button stay at the foot. */
export function OfferPage({ priceList, hasOffers, contentContainerStyle, ...page }: OfferPageProps) {
  return (
    <FooterPage
      {...page}
      refreshControl={<RefreshControl refreshing={priceList.isLoading && hasOffers} onRefresh={priceList.refresh} />}
      contentContainerStyle={[styles.content, contentContainerStyle]}
    />
  );
}

interface MissingOffersProps {
  priceList: PriceList;
  /** How many placeholders stand in for them. */
  rows?: number;
  text?: string;
  /** The page has more to show than its offers. */
  compact?: boolean;
}

/** Stands where the offers would: while they are read for the first time, and when none have come. */
export function MissingOffers({ priceList, rows = 4, text, compact }: MissingOffersProps) {
  const status = priceList.lacks ? 'empty' : 'failed';
  const hasNoLine = priceList.lacks === 'line';
  return (
    <ListState
      status={priceList.isLoading ? 'loading' : status}
      emptyText={t(hasNoLine ? 'LineSelector.noLinesYet' : 'Dashboard.TopUp.noPlan')}
      emptyGlyph={hasNoLine ? 'sim-card' : undefined}
      placeholders={{ count: rows, height: 62, gap: 8 }}
      failedText={text ?? t('Dashboard.TopUp.pullToRefresh')}
      onRetry={priceList.refresh}
      compact={compact}
    />
  );
}

const styles = StyleSheet.create({ content: { gap: 20 } });

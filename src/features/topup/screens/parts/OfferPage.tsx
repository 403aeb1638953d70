import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { FooterPage, ListState, RefreshControl, type FooterPageProps } from '@/kit';

import type { PriceList } from './hooks';

interface OfferPageProps extends FooterPageProps {
  priceList: PriceList;
  hasOffers: boolean;
}

/** A page of offers. The customer can pull it to read them again. The total and the button stay at the bottom. */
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
  /** The number of placeholders. */
  rows?: number;
  text?: string;
  /** The page has more to show than its offers. */
  compact?: boolean;
}

/** Replaces the offers during the first read, and if there are none. */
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

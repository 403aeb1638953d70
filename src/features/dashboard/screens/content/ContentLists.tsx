/*
 * Lists the news or the deals as banners that open their details. WhatsNewList and DealsList each
 * select their items from the store, and ContentList draws them or the state that explains their
 * absence. Opening a list loads nothing by itself; only the retry dispatches a load here, and that
 * load covers both lists.
 */
import { FlatList, StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { GradientPage, ListState } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { BannerButton } from '../../components/content/Banner';
import { dealsSelector, fetchDashboardContentData, whatsNewSelector, type ContentItem } from '../../state';
import { dashboardColumn } from '../Dashboard/measures';

interface ContentListProps {
  /** Undefined until the list has been read. */
  items?: readonly ContentItem[];
  emptyText: string;
  /**
   * The whole item travels to this route as its `data` parameter, so the details screen needs no
   * lookup in the store.
   */
  detailsRoute: 'whatsNewDetails' | 'dealsDetails';
  withoutTitles?: boolean;
}

function ContentList({ items, emptyText, detailsRoute, withoutTitles }: ContentListProps) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('dashboardContent');
  // Says what an empty list means once no load is running. An empty array was read and has no
  // entries, while undefined after a load means that no read has succeeded. During a load the
  // placeholders show in either case.
  const ending = items ? 'empty' : 'failed';
  return (
    <GradientPage>
      <FlatList
        data={items}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <BannerButton
            item={item}
            withoutTitle={withoutTitles}
            onPress={() => navigate(detailsRoute, { data: item })}
          />
        )}
        ListEmptyComponent={
          <ListState
            status={isLoading ? 'loading' : ending}
            placeholders={{ count: 3, height: 190, gap: 24 }}
            emptyText={emptyText}
            onRetry={() => dispatch(fetchDashboardContentData())}
          />
        }
        contentContainerStyle={[dashboardColumn, styles.list]}
      />
    </GradientPage>
  );
}

export function WhatsNewList() {
  const news = useAppSelector(whatsNewSelector);
  return <ContentList items={news} emptyText={t('Dashboard.WhatsNew.none')} detailsRoute="whatsNewDetails" />;
}

export function DealsList() {
  const deals = useAppSelector(dealsSelector);
  return <ContentList items={deals} emptyText={t('Dashboard.Deals.none')} detailsRoute="dealsDetails" withoutTitles />;
}

/**
 * flexGrow stretches the content to the height of the list when there are few items or none.
 */
const styles = StyleSheet.create({ list: { flexGrow: 1, gap: 24, paddingVertical: 24 } });

import { useMemo } from 'react';
import { FlatList, StyleSheet, View, type ListRenderItem } from 'react-native';

import { t } from '@/i18n';
import {
  ActivityIndicator,
  CS,
  GradientPage,
  ListState,
  PAGE_SIZE,
  RefreshControl,
  Separator,
  usePages,
  useThemeColors,
  type ListStatus,
} from '@/kit';

import { amountOf, type TimelineEntry } from '../../state';
import { TimelineListViewRow } from './TimelineListViewRow';

interface EventsProps {
  /** Absent until the first list has come. */
  events?: readonly TimelineEntry[];
  /** Why there are no rows, when there are none. */
  status: ListStatus;
  isRefreshing: boolean;
  onRefresh: () => void;
}

const timeOf = ({ notificationDate }: TimelineEntry) => amountOf(notificationDate) ?? 0;

/** A port-in bonus that wasn't paid is nothing to tell the customer about. */
const rowsOf = (events: readonly TimelineEntry[] = []) =>
  events.filter(({ type }) => type !== 'BONUS_WALLET_PORTA_IN_KO').sort((a, b) => timeOf(b) - timeOf(a));

const keyOf = ({ ouid, notificationDate, type }: TimelineEntry) => ouid || `${notificationDate}${type}`;

const drawRow: ListRenderItem<TimelineEntry> = ({ item }) => <TimelineListViewRow entry={item} />;

const RowSeparator = () => <Separator noMargin />;

/** Entries of the activity, newest first and a page at a time. */
export function Events({ events, status, isRefreshing, onRefresh }: EventsProps) {
  const rows = useMemo(() => rowsOf(events), [events]);
  const { shown, isLoadingMore, onEndReached } = usePages(rows);
  const { colors } = useThemeColors();
  const isEmpty = shown.length === 0;

  return (
    <GradientPage>
      <FlatList
        // A list that began empty takes note of its first rows too late to report their end.
        key={isEmpty ? 'placeholder' : 'rows'}
        data={shown}
        keyExtractor={keyOf}
        renderItem={drawRow}
        initialNumToRender={PAGE_SIZE}
        windowSize={5}
        tabIndex={0}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        ItemSeparatorComponent={RowSeparator}
        ListEmptyComponent={
          <ListState
            status={status}
            emptyText={t('Dashboard.Timeline.emptyText')}
            onRetry={onRefresh}
            style={styles.state}
          />
        }
        ListFooterComponent={
          <View style={styles.footer}>{isLoadingMore && <ActivityIndicator color={colors.textPrimary} />}</View>
        }
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
        style={CS.flex}
        contentContainerStyle={[styles.content, isEmpty && styles.stretched]}
      />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 22, paddingTop: 4 },
  // Never with rows: in a tall window the list's length wouldn't change, and its end would go unreported.
  stretched: { flexGrow: 1 },
  state: { marginTop: 16 },
  // Keeps its room, so that the list doesn't jump when the spinner comes and goes.
  footer: { height: 48, justifyContent: 'center' },
});

import { useMemo } from 'react';
import { type ListRenderItem } from 'react-native';

import { t } from '@/i18n';
import { GradientPage, ListState, PagedList, RefreshControl, usePages, type ListStatus } from '@/kit';

import { amountOf, type TimelineEntry } from '../../state';
import { TimelineListViewRow } from './TimelineListViewRow';

interface EventsProps {
  /** Undefined until the first load has ended. */
  events?: readonly TimelineEntry[];
  /** Says why there are no rows, if there are none. */
  status: ListStatus;
  isRefreshing: boolean;
  onRefresh: () => void;
}

const timeOf = ({ notificationDate }: TimelineEntry) => amountOf(notificationDate) ?? 0;

/** Sorts the newest first, and leaves out port-in bonuses that weren't paid. */
const rowsOf = (events: readonly TimelineEntry[] = []) =>
  events.filter(({ type }) => type !== 'BONUS_WALLET_PORTA_IN_KO').sort((a, b) => timeOf(b) - timeOf(a));

const keyOf = ({ ouid, notificationDate, type }: TimelineEntry) => ouid || `${notificationDate}${type}`;

const drawRow: ListRenderItem<TimelineEntry> = ({ item }) => <TimelineListViewRow entry={item} />;

/** The list of the account's activity, a page at a time. */
export function Events({ events, status, isRefreshing, onRefresh }: EventsProps) {
  const rows = useMemo(() => rowsOf(events), [events]);
  const pages = usePages(rows);

  return (
    <GradientPage>
      <PagedList
        pages={pages}
        keyExtractor={keyOf}
        renderItem={drawRow}
        windowSize={5}
        ListEmptyComponent={
          <ListState status={status} emptyText={t('Dashboard.Timeline.emptyText')} onRetry={onRefresh} />
        }
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      />
    </GradientPage>
  );
}

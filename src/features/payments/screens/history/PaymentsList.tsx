import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View, type ListRenderItem } from 'react-native';

import {
  ActivityIndicator,
  CS,
  GradientPage,
  ListState,
  PAGE_SIZE,
  pageColumn,
  PageFooter,
  RefreshControl,
  Separator,
  usePages,
  useThemeColors,
} from '@/kit';
import type { PaymentTransaction } from '@/platform';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { fetchPayments, historyStatusSelector, paymentsSelector } from '../../state';
import { EmailStatementBottomSheet } from '../statement/EmailStatementBottomSheet';
import { NoPayments } from './NoPayments';
import { keyOf, PaymentListViewRow, ROW_HEIGHT } from './PaymentListViewRow';

const drawRow: ListRenderItem<PaymentTransaction> = ({ item }) => <PaymentListViewRow item={item} />;

const RowSeparator = () => <Separator noMargin />;

function NoRows() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(historyStatusSelector);
  if (status === 'empty') return <NoPayments />;
  return (
    <ListState
      status={status}
      placeholders={{ count: 6, height: ROW_HEIGHT - 12 }}
      onRetry={() => dispatch(fetchPayments())}
      style={styles.state}
    />
  );
}

/** The whole history, a page at a time, and the statement by mail. */
export function PaymentsList() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const { shown, isLoadingMore, onEndReached } = usePages(useAppSelector(paymentsSelector), keyOf);
  const isLoading = useIsLoading('refreshPaymentsHistory');
  // The read on opening goes on behind the rows or the placeholders.
  const [wasPulled, setWasPulled] = useState(false);
  const isEmpty = shown.length === 0;

  useEffect(() => void dispatch(fetchPayments()), [dispatch]);

  function refresh() {
    dispatch(fetchPayments());
    setWasPulled(true);
  }

  return (
    <GradientPage>
      <FlatList
        // A list that began empty takes note of its first rows too late to report their end.
        key={isEmpty ? 'placeholder' : 'rows'}
        data={shown}
        keyExtractor={keyOf}
        renderItem={drawRow}
        initialNumToRender={PAGE_SIZE}
        tabIndex={0}
        onEndReached={onEndReached}
        onEndReachedThreshold={0.5}
        ItemSeparatorComponent={RowSeparator}
        ListEmptyComponent={NoRows}
        ListFooterComponent={
          <View style={styles.footer}>{isLoadingMore && <ActivityIndicator color={colors.textPrimary} />}</View>
        }
        refreshControl={<RefreshControl refreshing={isLoading && wasPulled} onRefresh={refresh} />}
        style={CS.flex}
        contentContainerStyle={[styles.content, isEmpty && styles.stretched]}
      />
      <PageFooter>
        <EmailStatementBottomSheet />
      </PageFooter>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  content: { ...pageColumn, paddingTop: 4 },
  // Never with rows: in a tall window the list's length wouldn't change, and its end would go unreported.
  stretched: { flexGrow: 1 },
  state: { marginTop: 12 },
  footer: { height: 48, justifyContent: 'center' },
});

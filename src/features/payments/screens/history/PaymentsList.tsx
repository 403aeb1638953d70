import { useEffect, useState } from 'react';
import { type ListRenderItem } from 'react-native';

import { t } from '@/i18n';
import { GradientPage, ListState, PagedList, PageFooter, RefreshControl, usePages } from '@/kit';
import type { PaymentTransaction } from '@/platform';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { fetchPayments, historyStatusSelector, paymentsSelector } from '../../state';
import { EmailStatementBottomSheet } from '../statement/EmailStatementBottomSheet';
import { NoPayments } from './NoPayments';
import { keyOf, PaymentListViewRow, ROW_HEIGHT } from './PaymentListViewRow';

const drawRow: ListRenderItem<PaymentTransaction> = ({ item }) => <PaymentListViewRow item={item} />;

function NoRows() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(historyStatusSelector);
  if (status === 'empty') return <NoPayments text={t('Dashboard.Payments.noPaymentHistory')} />;
  return (
    <ListState
      status={status}
      placeholders={{ count: 6, height: ROW_HEIGHT - 12 }}
      onRetry={() => dispatch(fetchPayments())}
    />
  );
}

/** The whole history, a page at a time, and the statement by mail. */
export function PaymentsList() {
  const dispatch = useAppDispatch();
  const pages = usePages(useAppSelector(paymentsSelector), keyOf);
  const isLoading = useIsLoading('refreshPaymentsHistory');
  // The spinner shows only after a pull. The read at the opening of the page has placeholders instead.
  const [wasPulled, setWasPulled] = useState(false);

  useEffect(() => void dispatch(fetchPayments({ unlessJustRead: true })), [dispatch]);

  function refresh() {
    dispatch(fetchPayments());
    setWasPulled(true);
  }

  return (
    <GradientPage>
      <PagedList
        pages={pages}
        keyExtractor={keyOf}
        renderItem={drawRow}
        ListEmptyComponent={NoRows}
        refreshControl={<RefreshControl refreshing={isLoading && wasPulled} onRefresh={refresh} />}
      />
      <PageFooter>
        <EmailStatementBottomSheet />
      </PageFooter>
    </GradientPage>
  );
}

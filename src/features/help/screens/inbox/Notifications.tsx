import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { customerSelector, fetchCustomer } from '@/features/account/state';
import { t } from '@/i18n';
import { GradientPage, ListState, pageColumn, RefreshControl, Tabs, type ListStatus } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import {
  fetchNotifications,
  inboxStatusSelector,
  markNotifications,
  promosNotificationSelector,
  updatesNotificationSelector,
  type InboxNotification,
} from '../../state';
import { RuledRows } from '../RuledRows';
import { MessageRow } from './MessageRow';

function MessageList({ messages, status }: { messages: readonly InboxNotification[]; status: ListStatus }) {
  const dispatch = useAppDispatch();
  const isRefreshing = useIsLoading('fetchNotifications');
  const customer = useAppSelector(customerSelector);

  function refresh(showLoading: boolean) {
    if (!customer) dispatch(fetchCustomer());
    dispatch(fetchNotifications(showLoading));
  }

  function open({ title, body, image, content, ouid, isRead, messageId }: InboxNotification) {
    if (!isRead && !messageId && ouid) dispatch(markNotifications(ouid));
    navigate('notificationDetails', { title, subtitle: body, image, additionalData: content, ouid, isRead, messageId });
  }

  return (
    <ScrollView
      tabIndex={0}
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={() => refresh(true)} />}
    >
      {messages.length > 0 ? (
        <RuledRows>
          {messages.map(message => (
            <MessageRow
              key={message.ouid ?? `${message.notificationDate}${message.type}`}
              message={message}
              onPress={() => open(message)}
            />
          ))}
        </RuledRows>
      ) : (
        <ListState
          status={status}
          emptyText={t('Dashboard.Notifications.emptyText')}
          failedText={t('Dashboard.Notifications.unableToFetch')}
          onRetry={() => refresh(false)}
          style={styles.state}
        />
      )}
    </ScrollView>
  );
}

export function Notifications() {
  const dispatch = useAppDispatch();
  const status = useAppSelector(inboxStatusSelector);
  const lists = {
    promotions: useAppSelector(promosNotificationSelector),
    updates: useAppSelector(updatesNotificationSelector),
  };

  useEffect(() => void dispatch(fetchNotifications()), [dispatch]);

  const tabs = (['promotions', 'updates'] as const).map(key => ({
    key,
    title: t(`Dashboard.Notifications.${key}`),
    dotLabel: lists[key].some(({ isRead }) => !isRead) ? t('Dashboard.Notifications.unread') : undefined,
    page: <MessageList messages={lists[key]} status={status} />,
  }));

  // Choose the first tab only once, or reading a message could switch to another tab.
  const listToRead = tabs.find(({ dotLabel }) => dotLabel) ?? tabs.find(({ key }) => lists[key].length > 0);
  const [start, setStart] = useState(listToRead?.key);
  if (!start && listToRead) setStart(listToRead.key);

  return (
    <GradientPage>
      <Tabs tabs={tabs} start={start} titleStyle={styles.title} />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 12.55, textTransform: 'uppercase' },
  list: { ...pageColumn, flexGrow: 1 },
  state: { marginVertical: 16 },
});

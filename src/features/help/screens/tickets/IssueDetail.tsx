import { useEffect, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { GradientPage, KeyboardAwareScroll, ListState, pageColumn, RefreshControl, Separator, Text } from '@/kit';
import { back, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useHasFailed, useIsLoading } from '@/services/store';

import {
  canUseHelpDeskSelector,
  detailSelector,
  fetchDetail,
  replyFormOf,
  ticketOf,
  type HelpDeskTicket,
} from '../../state';
import { HelpCentreLink } from '../HelpCentreLink';
import { Comment } from './Comment';
import { ReplyBar } from './ReplyBar';
import { statusTextOf } from './ticketTexts';
import { UnsentText } from './UnsentText';

function Conversation({ ticket: { id, status, requester_id } }: { ticket: HelpDeskTicket }) {
  const dispatch = useAppDispatch();
  const comments = useAppSelector(state => detailSelector(state, id));
  const canUseHelpDesk = useAppSelector(canUseHelpDeskSelector);
  const isFetching = useIsLoading('fetchDetail');
  const hasFailed = useHasFailed('fetchDetail');
  const refresh = () => dispatch(fetchDetail(id));

  return (
    <GradientPage>
      <Text bold gray uppercase size={12} textAlign="center" style={styles.status}>
        {`${t('HelpCenter.status')}${statusTextOf(status)}`}
      </Text>
      <Separator noMargin />
      <KeyboardAwareScroll
        showsEnd
        followsEnd
        bounces
        tabIndex={0}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isFetching && comments !== undefined} onRefresh={refresh} />}
        footer={status !== 'closed' && <ReplyBar ticketId={id} />}
      >
        {comments && (
          <View role="list" style={styles.comments}>
            {comments.map((comment, position) => (
              <Comment key={position} comment={comment} isOwn={comment.author_id === requester_id} />
            ))}
          </View>
        )}
        {!comments && canUseHelpDesk && (
          <ListState
            status={hasFailed ? 'failed' : 'loading'}
            placeholders={{ count: 2, height: 80 }}
            onRetry={refresh}
          />
        )}
        {!canUseHelpDesk && (
          <HelpCentreLink>
            <UnsentText form={replyFormOf(id)} />
          </HelpCentreLink>
        )}
      </KeyboardAwareScroll>
    </GradientPage>
  );
}

export function IssueDetail({ navigation, route }: ScreenProps) {
  const ticket = ticketOf(route.params?.issue);
  const title = ticket && t('HelpCenter.myIssueReports.caseTitle', { id: ticket.id });

  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const isMissing = !ticket;
  useEffect(() => {
    if (isMissing) back();
  }, [isMissing]);

  return ticket ? <Conversation key={ticket.id} ticket={ticket} /> : null;
}

const styles = StyleSheet.create({
  status: { paddingVertical: 12 },
  content: { ...pageColumn, justifyContent: 'flex-end', paddingVertical: 16 },
  comments: { gap: 16 },
});

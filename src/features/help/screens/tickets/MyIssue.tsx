import { StyleSheet, View } from 'react-native';

import { dayjs, t } from '@/i18n';
import { FooterPage, Icon, ListState, RefreshControl, Text, Touchable, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector, useRead } from '@/services/store';

import { canUseHelpDeskSelector, fetchDetail, fetchIssues, issuesSelector, type HelpDeskTicket } from '../../state';
import { HelpCentreLink } from '../HelpCentreLink';
import { RuledRows } from '../RuledRows';
import { statusTextOf } from './ticketTexts';

function TicketRow({ ticket }: { ticket: HelpDeskTicket }) {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const { id, status, via } = ticket;
  const updatedAt = dayjs(ticket.updated_at ?? '');

  function open() {
    dispatch(fetchDetail(id));
    navigate('issueDetail', { issue: ticket });
  }

  return (
    <Touchable onPress={open} style={styles.row}>
      <View style={styles.texts}>
        <View style={styles.firstLine}>
          <Text bold gray style={styles.name}>
            {`${t(via.channel === 'chat' ? 'HelpCenter.myIssueReports.chat' : 'HelpCenter.myIssueReports.case')}${id}`}
          </Text>
          <Text bold gray uppercase size={12}>
            {statusTextOf(status)}
          </Text>
        </View>
        {updatedAt.isValid() && (
          <Text gray size={12}>
            {`${t('HelpCenter.myIssueReports.submittedOn')}${updatedAt.format('D/M/YY HH:mm')}`}
          </Text>
        )}
      </View>
      <Icon name="arrow-right" size={18} color={colors.textPrimary} />
    </Touchable>
  );
}

function TicketList() {
  const issues = useAppSelector(issuesSelector);
  const { isLoading, hasFailed, again } = useRead('fetchIssue', fetchIssues);
  const tickets = issues?.filter(({ status }) => status !== 'hold').reverse() ?? [];
  const unreadStatus = hasFailed ? 'failed' : 'loading';

  return (
    <FooterPage
      contentContainerStyle={tickets.length > 0 && styles.rows}
      refreshControl={<RefreshControl refreshing={isLoading && issues !== undefined} onRefresh={again} />}
    >
      {tickets.length > 0 ? (
        <RuledRows>
          {tickets.map(ticket => (
            <TicketRow key={ticket.id} ticket={ticket} />
          ))}
        </RuledRows>
      ) : (
        <ListState
          status={issues ? 'empty' : unreadStatus}
          emptyText={t('HelpCenter.myIssueReports.noIssue')}
          onRetry={again}
        />
      )}
    </FooterPage>
  );
}

export function MyIssue() {
  if (useAppSelector(canUseHelpDeskSelector)) return <TicketList />;
  return (
    <FooterPage>
      <HelpCentreLink />
    </FooterPage>
  );
}

const styles = StyleSheet.create({
  rows: { paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 16 },
  texts: { flex: 1, gap: 4 },
  firstLine: { flexDirection: 'row', alignItems: 'baseline', gap: 10 },
  name: { flex: 1 },
});

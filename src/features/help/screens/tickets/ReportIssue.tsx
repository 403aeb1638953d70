import { customerExternalIdSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { openTicketPage } from '@/services/chat';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { deleteAccount, deletionSubjectOf, submitIssue, ticketForms } from '../../state';
import { CopyableText } from '../CopyableText';
import { OutsideNotice } from '../OutsideNotice';
import { TicketForm } from './TicketForm';
import { UnsentText } from './UnsentText';

const ticketPage = () => ({ text: t('HelpCenter.moreHelp.submitTicket'), onPress: openTicketPage });

/** Tells the customer that her account isn't deleted yet, and which subject a ticket for it needs. */
function DeletionByTicket() {
  const externalId = useAppSelector(customerExternalIdSelector);
  return (
    <OutsideNotice
      title={t('HelpCenter.deleteAccount.notYet')}
      text={t('HelpCenter.deleteAccount.subject')}
      button={ticketPage()}
    >
      {!!externalId && <CopyableText text={deletionSubjectOf(externalId)} size={14} />}
      <UnsentText form={ticketForms.deleteAccount} />
    </OutsideNotice>
  );
}

export function ReportIssue() {
  const dispatch = useAppDispatch();
  return (
    <TicketForm
      notice={
        <OutsideNotice text={t('HelpCenter.outside.tickets')} button={ticketPage()}>
          <UnsentText form={ticketForms.submitIssue} />
        </OutsideNotice>
      }
      form={ticketForms.submitIssue}
      subtitle={t('HelpCenter.reportIssue.about')}
      tellUs={t('HelpCenter.reportIssue.tellUs')}
      titleOptions={[
        { title: t('HelpCenter.reportIssue.option1'), icon: 'user' },
        { title: t('HelpCenter.reportIssue.option2'), icon: 'hotspot' },
        { title: t('HelpCenter.reportIssue.option3'), icon: 'sim-card' },
        { title: t('HelpCenter.reportIssue.option4'), icon: 'enquiry' },
      ]}
      isLoading={useIsLoading('submitIssue')}
      onSubmit={(title, issue, photo) => dispatch(submitIssue(title, issue, photo))}
    />
  );
}

export function ReportIssueDeleteAccount() {
  const dispatch = useAppDispatch();
  return (
    <TicketForm
      notice={<DeletionByTicket />}
      form={ticketForms.deleteAccount}
      subtitle={t('HelpCenter.deleteAccount.subtitle')}
      tellUs={t('HelpCenter.deleteAccount.tellUs')}
      titleOptions={[
        { title: t('HelpCenter.deleteAccount.option1'), icon: 'user' },
        { title: t('HelpCenter.deleteAccount.option2'), icon: 'hotspot' },
        { title: t('HelpCenter.deleteAccount.option3'), icon: 'chooseaplan_slider' },
        { title: t('HelpCenter.deleteAccount.option4'), icon: 'enquiry' },
      ]}
      note={t('HelpCenter.deleteAccount.notes')}
      isLoading={useIsLoading('deleteAccount')}
      onSubmit={(title, issue, photo) => dispatch(deleteAccount(title, issue, photo, 'deleteAccountSuccess'))}
    />
  );
}

import { t } from '@/i18n';
import { FooterPage } from '@/kit';
import { openTicketPage } from '@/services/chat';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { canUseHelpDeskSelector, deleteAccount, submitIssue, ticketForms } from '../../state';
import { OutsideNotice } from '../OutsideNotice';
import { TicketForm, type TicketFormProps } from './TicketForm';

function FormOrTicketPage(props: TicketFormProps) {
  if (useAppSelector(canUseHelpDeskSelector)) return <TicketForm {...props} />;
  return (
    <FooterPage>
      <OutsideNotice
        text={t('HelpCenter.outside.tickets')}
        button={{ text: t('HelpCenter.moreHelp.submitTicket'), onPress: openTicketPage }}
      />
    </FooterPage>
  );
}

export function ReportIssue() {
  const dispatch = useAppDispatch();
  return (
    <FormOrTicketPage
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
    <FormOrTicketPage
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

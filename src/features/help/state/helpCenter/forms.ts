import type { PhotoFile } from '@/device/phone/photo';
import type { FormName } from '@/services/forms';

export interface Draft {
  message: string;
  photo?: PhotoFile;
}

export interface TicketDraft extends Draft {
  /** The position of the chosen topic. */
  topic: number;
}

export const ticketForms: Record<'submitIssue' | 'deleteAccount', FormName<TicketDraft>> = {
  submitIssue: 'reportIssue',
  deleteAccount: 'reportIssueDeleteAccount',
};

/** The help desk's staff know the requests by this exact text, without a blank after the colon. */
export const deletionSubjectOf = (externalId: string) => `Account deletion request for user:${externalId}`;

/** Each ticket has its own form. So a reply that is accepted late doesn't empty the reply to another ticket. */
export const replyFormOf = (ticketId: number): FormName<Draft> => `reply-${ticketId}`;

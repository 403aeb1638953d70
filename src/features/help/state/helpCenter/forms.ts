import type { PhotoFile } from '@/device/phone/photo';
import type { FormName } from '@/services/forms';

interface Draft {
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

/** Those who handle these requests know them in this form, missing blank and all. */
export const deletionSubjectOf = (externalId: string) => `Account deletion request for user:${externalId}`;

/** One for each ticket: a reply that is accepted late must not empty what is being written to another. */
export const replyFormOf = (ticketId: number): FormName<Draft> => `reply-${ticketId}`;

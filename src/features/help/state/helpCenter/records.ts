import { isRecord, numberOrNone, textOrNone } from '@/services/records';

export interface HelpArticle {
  readonly id?: number;
  readonly title: string;
  /** HTML. */
  readonly body: string;
}

export interface HelpDeskTicket {
  readonly id: number;
  readonly subject?: string;
  readonly status: string;
  readonly via: { readonly channel?: string };
  readonly updated_at?: string;
  readonly requester_id?: number;
}

export interface TicketComment {
  readonly id?: number;
  readonly author_id?: number;
  /** Plain text. */
  readonly body: string;
  readonly attachments: readonly { readonly content_url?: string }[];
  readonly created_at?: string;
}

const recordsIn = (list: unknown) => (Array.isArray(list) ? list.filter(isRecord) : []);

export const articlesOf = (list: unknown): HelpArticle[] =>
  recordsIn(list).map(({ id, title, body }) => ({
    id: numberOrNone(id),
    title: textOrNone(title) ?? '',
    body: textOrNone(body) ?? '',
  }));

/** The id becomes part of an address, so it must be a number. */
export function ticketOf(value: unknown): HelpDeskTicket | undefined {
  if (!isRecord(value) || typeof value.id !== 'number') return undefined;
  return {
    id: value.id,
    subject: textOrNone(value.subject),
    status: textOrNone(value.status) ?? '',
    via: { channel: isRecord(value.via) ? textOrNone(value.via.channel) : undefined },
    updated_at: textOrNone(value.updated_at),
    requester_id: numberOrNone(value.requester_id),
  };
}

export const ticketsOf = (list: unknown) => recordsIn(list).flatMap(entry => ticketOf(entry) ?? []);

export const commentsOf = (list: unknown): TicketComment[] =>
  recordsIn(list).map(({ id, author_id, body, attachments, created_at }) => ({
    id: numberOrNone(id),
    author_id: numberOrNone(author_id),
    body: textOrNone(body) ?? '',
    attachments: recordsIn(attachments).map(({ content_url }) => ({ content_url: textOrNone(content_url) })),
    created_at: textOrNone(created_at),
  }));

/** The help desk's name for the app's language. */
export const articleLanguageOf = (locale: string) => (locale === 'en' ? 'en-us' : 'ms');

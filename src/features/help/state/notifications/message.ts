import { isRecord, textOrNone } from '@/services/records';

/** What the sender of a message may add to its title and text. */
export interface MessageContent {
  /** Text, or HTML. */
  readonly Body?: string;
  readonly Code?: string;
  readonly 'T&C'?: string;
  readonly CTA?: string;
  readonly CTA_Text?: string;
  readonly CTA_Link?: string;
}

export interface InboxNotification {
  readonly ouid?: string;
  /** Epoch milliseconds; 0 if the message has no date. */
  readonly notificationDate: number;
  readonly type: string;
  readonly isRead: boolean;
  readonly title?: string;
  readonly body?: string;
  readonly image?: string;
  /** A message with this id can't be marked as read or deleted. */
  readonly messageId?: string;
  readonly parameters: Readonly<Record<string, unknown>>;
  readonly content: MessageContent;
}

/** Senders write codes and identifiers as texts or as numbers. */
const wordOrNone = (value: unknown) => (typeof value === 'number' ? String(value) : textOrNone(value));

export function messageContentOf(value: unknown): MessageContent {
  const given = isRecord(value) ? value : {};
  return {
    Body: textOrNone(given.Body),
    Code: wordOrNone(given.Code),
    'T&C': textOrNone(given['T&C']),
    CTA: textOrNone(given.CTA),
    CTA_Text: textOrNone(given.CTA_Text),
    CTA_Link: textOrNone(given.CTA_Link),
  };
}

const momentOf = (date: unknown) =>
  (typeof date === 'number' || typeof date === 'string' || date instanceof Date ? new Date(date).getTime() : 0) || 0;

export function inboxNotificationOf(message: Record<string, unknown>): InboxNotification {
  const { identifier, date, isUnread, title, body, image, messageId, parameters, data, payload } = message;
  return {
    ouid: wordOrNone(identifier),
    notificationDate: momentOf(date),
    type: (isRecord(payload) ? textOrNone(payload.eventName) : undefined) ?? 'VOUCHER_OK',
    isRead: !isUnread,
    title: textOrNone(title),
    body: textOrNone(body),
    image: textOrNone(image),
    messageId: wordOrNone(messageId),
    parameters: isRecord(parameters) ? parameters : {},
    content: messageContentOf(isRecord(data) ? data : payload),
  };
}

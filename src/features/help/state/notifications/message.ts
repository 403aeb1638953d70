import { parseJson } from '@/platform';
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

/** On Android, everything within a message's payload arrives as text, even a record. */
function recordOf(value: unknown) {
  const read = typeof value === 'string' ? parseJson(value) : value;
  return isRecord(read) ? read : undefined;
}

/** Returns the picture that the push service has shown with the message: `at` on an iPhone, `bp` on Android. */
function pushedPictureOf(payload: Record<string, unknown>) {
  const service = recordOf(payload['com.batch']);
  return textOrNone((recordOf(service?.at) ?? recordOf(service?.bp))?.u);
}

export function inboxNotificationOf(message: Record<string, unknown>): InboxNotification {
  const { identifier, date, isUnread, title, body, iOSAttachmentURL } = message;
  const payload = recordOf(message.payload) ?? {};
  // The push vendor's library leaves what the sender has added in the payload. It may also stand beside the payload.
  const { image, messageId, parameters, data } = { ...payload, ...message };
  return {
    ouid: wordOrNone(identifier),
    notificationDate: momentOf(date),
    type: textOrNone(payload.eventName) ?? 'VOUCHER_OK',
    isRead: !isUnread,
    title: textOrNone(title),
    body: textOrNone(body),
    image: textOrNone(image) ?? textOrNone(iOSAttachmentURL) ?? pushedPictureOf(payload),
    messageId: wordOrNone(messageId),
    parameters: recordOf(parameters) ?? {},
    content: messageContentOf(recordOf(data) ?? payload),
  };
}

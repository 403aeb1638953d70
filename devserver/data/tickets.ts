/*
 * Describes the tickets of a help desk and makes six samples, written by one requester and one
 * agent. `ticketsOf` gives the world the function that builds them, not a finished list. The
 * comments are made first, with times counted from one moment, and each ticket then takes its own
 * time from them.
 */
import { momentsFrom, type Offset } from '../time';
import type { World } from '../world';

export interface TicketComment {
  author_id: number;
  body: string;
  /** The token of an upload. */
  uploads?: string;
  created_at: string;
}

export interface Ticket {
  id: number;
  email: string;
  subject: string;
  status: 'new' | 'open' | 'pending' | 'hold' | 'solved' | 'closed';
  via: { channel: 'api' | 'chat' };
  updated_at: string;
  requester_id: number;
  /** Oldest first. */
  comments: TicketComment[];
}

/**
 * Stands both in `requester_id` and as the author of the customer's comments; the two have to
 * agree to show whose words they are.
 */
export const REQUESTER = 501;
const AGENT = 900;

/** The token of the sample ticket's photo. */
export const SAMPLE_UPLOAD = 'sample';

/** Formats a time as the help desk does, without milliseconds. */
export const deskTime = (moment: number) => new Date(moment).toISOString().replace(/\.\d+/, '');

function sampleTickets(): Ticket[] {
  const at = momentsFrom(Date.now());
  const said = (author_id: number, when: Offset, body: string, uploads?: string): TicketComment => ({
    author_id,
    body,
    uploads,
    created_at: deskTime(at(when)),
  });
  // `updated_at` comes from the last comment, so the comments have to be passed oldest first: 1004
  // gets the time of four days ago, not five. Without comments it is empty. The channel hangs on
  // the start of the subject, so of these samples only 'Chat with Aina' becomes a chat.
  const ticket = (id: number, subject: string, status: Ticket['status'], comments: TicketComment[]): Ticket => ({
    id,
    email: 'aina@example.com',
    subject,
    status,
    via: { channel: subject.startsWith('Chat') ? 'chat' : 'api' },
    updated_at: comments.at(-1)?.created_at ?? '',
    requester_id: REQUESTER,
    comments,
  });

  return [
    ticket(1001, 'Account & Payment', 'closed', [
      said(REQUESTER, '-62d', 'I was charged twice for one booster.'),
      said(AGENT, '-60d', 'We have returned RM12 to your card.'),
    ]),
    ticket(1002, 'Chat with Aina', 'solved', [
      said(REQUESTER, '-20d', 'How do I keep my number?'),
      said(AGENT, '-20d', 'Choose "Keep my number" when you order your SIM.'),
    ]),
    ticket(1003, 'Network', 'hold', [said(REQUESTER, '-9d', 'Calls drop at home.')]),
    ticket(1004, 'Network', 'pending', [
      said(REQUESTER, '-5d', 'No 5G in my street.'),
      said(AGENT, '-4d', 'Which phone do you use?'),
    ]),
    ticket(1005, 'SIM delivery', 'open', [
      said(REQUESTER, '-2d', 'This is what the parcel looks like.', SAMPLE_UPLOAD),
      said(AGENT, '-1d', 'Thank you, we are asking the courier.'),
    ]),
    ticket(1006, 'Others', 'new', [said(REQUESTER, '-1h', 'Can I have a second eSIM?')]),
  ];
}

/** The tickets of all customers, oldest first. */
export const ticketsOf = (world: World) => world.own(sampleTickets);

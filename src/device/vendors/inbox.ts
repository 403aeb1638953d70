import { recordCall } from '../standIns/preview';
import { httpFetcher } from './inboxOverHttp';

export interface InboxUser {
  /** The customer's external id. */
  identifier: string;
  authenticationKey: string;
}

/** One customer's inbox. It marks only messages that it has fetched itself, and shows its key to nobody. */
export interface InboxFetcher {
  /** The newest messages, as the service wrote them. */
  fetchNew: () => Promise<readonly unknown[]>;
  markRead: (identifier: string) => Promise<void>;
  markDeleted: (identifier: string) => Promise<void>;
}

export interface Inbox {
  getFetcher: (user: InboxUser, limit: number) => Promise<InboxFetcher>;
}

export const inbox: Inbox = {
  getFetcher: async (user, limit) =>
    recordCall('inbox.getFetcher', [user.identifier, limit], () => httpFetcher(user, limit)),
};

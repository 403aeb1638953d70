import { recordCall } from '../standIns/preview';
import { httpFetcher, type InboxFetcher, type InboxUser } from './inboxOverHttp';

export type { InboxFetcher };

export interface Inbox {
  getFetcher: (user: InboxUser, limit: number) => Promise<InboxFetcher>;
}

export const inbox: Inbox = {
  getFetcher: async (user, limit) =>
    recordCall('inbox.getFetcher', [user.identifier, limit], () => httpFetcher(user, limit)),
};

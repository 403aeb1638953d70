import { BatchInbox } from '@batch.com/react-native-plugin';

import type { Inbox } from './inbox';
import { httpFetcher } from './inboxOverHttp';
import { vendors } from './vendors';

export const inbox: Inbox = {
  async getFetcher(user, limit) {
    if (!vendors.hasPush()) return httpFetcher(user, limit);
    const fetcher = await BatchInbox.getFetcher({ fetchLimit: limit, maxPageSize: limit, user });
    return {
      fetchNew: async () => (await fetcher.fetchNewNotifications()).notifications,
      markRead: identifier => fetcher.markNotificationAsRead(identifier),
      markDeleted: identifier => fetcher.markNotificationAsDeleted(identifier),
    };
  },
};

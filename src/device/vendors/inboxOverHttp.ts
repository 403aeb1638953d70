import { AppConfig } from '@/config';

import { abortAfter, PATIENCE } from '../timeLimit';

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

/** The inbox of a plain web server: in the preview, and on phones built without the push vendor's settings. */
export function httpFetcher({ identifier, authenticationKey }: InboxUser, limit: number): InboxFetcher {
  const root = AppConfig.INBOX_URL;
  if (!root) throw new Error('This build has no address for the inbox');

  function send(method: string, ...path: string[]) {
    const url = [root, ...[identifier, 'messages', ...path].map(encodeURIComponent)].join('/');
    return abortAfter(PATIENCE, async signal => {
      const response = await fetch(url, { method, headers: { 'X-Inbox-Key': authenticationKey }, signal });
      // A message that is gone already counts as deleted.
      if (!response.ok && !(method === 'DELETE' && response.status === 404)) throw response;
      return response.text();
    });
  }

  return {
    async fetchNew() {
      const messages: unknown = JSON.parse(await send('GET'));
      if (!Array.isArray(messages)) throw new Error('The inbox is not a list');
      return messages.slice(0, limit);
    },
    markRead: async message => void (await send('POST', message, 'read')),
    markDeleted: async message => void (await send('DELETE', message)),
  };
}

import { AppConfig } from '@/config';

import { abortAfter, PATIENCE } from '../timeLimit';

export interface InboxUser {
  /** The customer's external id. */
  identifier: string;
  authenticationKey: string;
}

/** Reads one customer's inbox. It can mark only messages that it has fetched itself, and keeps its key private. */
export interface InboxFetcher {
  /** Returns the newest messages, in the service's own format. */
  fetchNew: () => Promise<readonly unknown[]>;
  markRead: (identifier: string) => Promise<void>;
  markDeleted: (identifier: string) => Promise<void>;
}

/** The inbox on a plain web server. The preview uses it, and phone builds without the push vendor's settings. */
export function httpFetcher({ identifier, authenticationKey }: InboxUser, limit: number): InboxFetcher {
  const root = AppConfig.INBOX_URL;
  if (!root) throw new Error('This build has no address for the inbox');

  function send(method: string, ...path: string[]) {
    const url = [root, ...[identifier, 'messages', ...path].map(encodeURIComponent)].join('/');
    return abortAfter(PATIENCE, async signal => {
      const response = await fetch(url, { method, headers: { 'X-Inbox-Key': authenticationKey }, signal });
      // If the message no longer exists, it counts as deleted.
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

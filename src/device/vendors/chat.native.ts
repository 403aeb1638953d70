import { addEventListener, initialize, login, logout, openMessagingView } from 'react-native-zendesk-messaging';

import type { Chat } from './chat';
import { vendors } from './vendors';

async function withChat(call: () => Promise<unknown>) {
  if (vendors.hasChat()) await call();
}

export const chat: Chat = {
  initialize: channelKey => withChat(() => initialize({ channelKey })),
  loginUser: token => withChat(() => login(token)),
  show: () => withChat(openMessagingView),
  logoutUser: () => withChat(logout),
  onTokenRefused(listener) {
    const subscription = vendors.hasChat() ? addEventListener('authenticationFailed', listener) : undefined;
    return () => subscription?.remove();
  },
};

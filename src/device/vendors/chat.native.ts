import { addEventListener, initialize, login, logout, openMessagingView } from 'react-native-zendesk-messaging';

import { openDialogs } from '../phone/openDialogs';
import type { Chat } from './chat';
import { vendors } from './vendors';

let channelKey = '';

/**
 * Initializes the chat before each call, because that may have failed at the app's start for lack of a network. If the
 * chat is ready, initializing it again returns at once.
 */
async function withChat(call?: () => Promise<unknown>) {
  if (!vendors.hasChat()) return;
  await initialize({ channelKey });
  await call?.();
}

export const chat: Chat = {
  initialize(key) {
    channelKey = key;
    return withChat();
  },
  loginUser: token => withChat(() => login(token)),
  show: () => withChat(() => openDialogs.show(openMessagingView)),
  logoutUser: () => withChat(logout),
  onTokenRefused(listener) {
    const subscription = vendors.hasChat() ? addEventListener('authenticationFailed', listener) : undefined;
    return () => subscription?.remove();
  },
};

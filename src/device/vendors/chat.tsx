import { platform } from '@/config/platform';

import { createListeners, type Unsubscribe } from '../listeners';
import { readOrNull } from '../outcomes';
import { showOverlay } from '../overlay';
import { openDialogs } from '../phone/openDialogs';
import { Panel } from '../standIns/Panel';
import { preview, recordCall } from '../standIns/preview';
import { recordedAndAwaited } from '../standIns/standIns';

export interface Chat {
  initialize: (channelKey: string) => Promise<void>;
  loginUser: (token: string) => Promise<void>;
  /** Opens the chat. Resolves once it is on screen, but on an iPhone only once the customer has closed it. */
  show: () => Promise<void>;
  logoutUser: () => Promise<void>;
  /** Calls `listener` when the token has expired or the chat has refused a login. */
  onTokenRefused: (listener: () => void) => Unsubscribe;
}

const refusalListeners = createListeners<[]>();

declare module '../standIns/preview' {
  interface DeviceEvents {
    chatTokenRefused: () => void;
  }
}
preview.emit.chatTokenRefused = refusalListeners.tellAll;

let customerName: string | null = null;

function nameIn(token: string) {
  const payload = (token.split('.')[1] ?? '').replace(/-/g, '+').replace(/_/g, '/');
  const bytes = Uint8Array.from(atob(payload), character => character.charCodeAt(0));
  const claims: unknown = JSON.parse(new TextDecoder().decode(bytes));
  const hasName = typeof claims === 'object' && claims !== null && 'name' in claims;
  return hasName && typeof claims.name === 'string' ? claims.name : null;
}

function showPanel() {
  if (!platform.isPreview) return;
  const greeting = customerName ? `Hello, ${customerName}!` : 'Hello!';
  void openDialogs.show(() =>
    showOverlay<void>(close => (
      <Panel
        title="Support chat"
        text={`${greeting}\nOn a phone, the chat with our team opens here.`}
        buttons={['Close']}
        onPress={() => close()}
        onDismiss={() => close()}
      />
    )),
  );
}

export const chat: Chat = {
  initialize: recordedAndAwaited('chat.initialize'),
  loginUser: async token =>
    recordCall('chat.loginUser', [token], () => void (customerName = readOrNull(() => nameIn(token)))),
  show: async () => recordCall('chat.show', [], showPanel),
  logoutUser: async () => recordCall('chat.logoutUser', [], () => void (customerName = null)),
  onTokenRefused: refusalListeners.add,
};

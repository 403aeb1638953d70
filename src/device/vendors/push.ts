import { platform } from '@/config/platform';

import { takeOpeningLink } from '../browser/addressBar';
import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';
import { recordedAndAwaited, recordedOnly } from '../standIns/standIns';

export interface Push {
  /** On iOS, resolves once the customer has answered, so that the next question can wait for her. Never rejects. */
  requestPermission: () => Promise<void>;
  showInForeground: () => void;
  refreshToken: () => void;
  /** Never rejects. */
  optIn: () => Promise<void>;
  /** Returns the link that opened the app. Never rejects. */
  initialUrl: () => Promise<string | null>;
  installationId: () => Promise<string | null>;
  setUserIdentifier: (id: string | null) => Promise<void>;
  /** Ends the vendor's do-not-disturb mode, in which the app starts, and shows the message that was held back. */
  showHeldMessage: () => Promise<void>;
}

export const push: Push = {
  requestPermission: () => orElse(undefined, recordedAndAwaited('push.requestPermission')),
  showInForeground: recordedOnly('push.showInForeground'),
  refreshToken: recordedOnly('push.refreshToken'),
  optIn: () => orElse(undefined, recordedAndAwaited('push.optIn')),
  initialUrl: () => orElse(null, () => recordCall('push.initialUrl', [], takeOpeningLink)),
  installationId: async () =>
    recordCall('push.installationId', [], () => (platform.isPreview ? 'preview-installation' : null)),
  setUserIdentifier: recordedAndAwaited('push.setUserIdentifier'),
  showHeldMessage: recordedAndAwaited('push.showHeldMessage'),
};

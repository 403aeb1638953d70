import { platform } from '@/config/platform';

import { takeOpeningLink } from '../browser/addressBar';
import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';
import { recordedAndAwaited, recordedOnly } from '../standIns/standIns';

export interface Push {
  /** Ends with the customer's answer on iOS, where the next question must wait for it. Never fails. */
  requestPermission: () => Promise<void>;
  showInForeground: () => void;
  refreshToken: () => void;
  /** Never fails. */
  optIn: () => Promise<void>;
  /** The link that opened the app. Never fails. */
  initialUrl: () => Promise<string | null>;
  installationId: () => Promise<string | null>;
  setUserIdentifier: (id: string | null) => Promise<void>;
  /** Ends do-not-disturb, in which the app starts, and shows the message that was held back. */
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

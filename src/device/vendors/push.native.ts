import { Batch, BatchMessaging, BatchProfile, BatchPush, BatchUser } from '@batch.com/react-native-plugin';
import { Linking } from 'react-native';

import { orElse } from '../outcomes';
import type { Push } from './push';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasPush);

export const push: Push = {
  requestPermission: () => tell(() => BatchPush.requestNotificationAuthorization()),
  showInForeground: () => tell(() => BatchPush.setShowForegroundNotification(true)),
  refreshToken: () => tell(() => BatchPush.refreshToken()),
  optIn: () => orElse(undefined, () => (vendors.hasPush() ? Batch.optIn() : undefined)),
  // The vendor answers for the system's opening link too. Without it a mailed link must still open its page.
  initialUrl: () => orElse(null, async () => (await (vendors.hasPush() ? BatchPush : Linking).getInitialURL()) || null),
  installationId: async () => (vendors.hasPush() && (await BatchUser.getInstallationID())) || null,
  async setUserIdentifier(id) {
    if (vendors.hasPush()) BatchProfile.identify(id);
  },
  async showHeldMessage() {
    if (vendors.hasPush()) await BatchMessaging.disableDoNotDisturbAndShowPendingMessage();
  },
};

import { Batch, BatchMessaging, BatchProfile, BatchPush, BatchUser } from '@batch.com/react-native-plugin';
import { Linking } from 'react-native';

import { platform } from '@/config/platform';

import { orElse } from '../outcomes';
import { notificationPermission } from '../phone/notificationPermission';
import type { Push } from './push';
import { quietCaller, vendors } from './vendors';

const tell = quietCaller(vendors.hasPush);

export const push: Push = {
  async requestPermission() {
    // The vendor asks too, but doesn't tell when it has been answered. Asked second, it finds the answer.
    if (vendors.hasPush() && platform.os === 'ios') await notificationPermission.request(['alert', 'badge', 'sound']);
    tell(() => BatchPush.requestNotificationAuthorization());
  },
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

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
    // The vendor's own request doesn't say when the customer has answered. So ask her here first: the vendor then finds
    // her answer and doesn't ask again.
    if (vendors.hasPush() && platform.os === 'ios') await notificationPermission.request(['alert', 'badge', 'sound']);
    tell(() => BatchPush.requestNotificationAuthorization());
  },
  showInForeground: () => tell(() => BatchPush.setShowForegroundNotification(true)),
  refreshToken: () => tell(() => BatchPush.refreshToken()),
  optIn: () => orElse(undefined, () => (vendors.hasPush() ? Batch.optIn() : undefined)),
  // The vendor's call also returns the link with which the system opened the app. A build without the vendor asks the
  // system itself, or a mailed link wouldn't open its page.
  initialUrl: () => orElse(null, async () => (await (vendors.hasPush() ? BatchPush : Linking).getInitialURL()) || null),
  installationId: async () => (vendors.hasPush() && (await BatchUser.getInstallationID())) || null,
  async setUserIdentifier(id) {
    if (vendors.hasPush()) BatchProfile.identify(id);
  },
  async showHeldMessage() {
    if (vendors.hasPush()) await BatchMessaging.disableDoNotDisturbAndShowPendingMessage();
  },
};

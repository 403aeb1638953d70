import { Linking } from 'react-native';
import { checkNotifications, requestNotifications } from 'react-native-permissions';

import { orElse } from '../outcomes';
import type { NotificationPermission } from './notificationPermission';

export const notificationPermission: NotificationPermission = {
  read: () => orElse<string>('denied', async () => (await checkNotifications()).status),
  request: kinds => orElse<string>('denied', async () => (await requestNotifications(kinds)).status),
  openSettings: () => orElse(undefined, () => Linking.openSettings()),
};

import { useCallback, useEffect, useState } from 'react';

import { platform } from '@/config/platform';
import { notificationPermission } from '@/device/phone/notificationPermission';

/**
 * Reads the system's permission for notifications. The app can't set it, so `change` asks the customer or opens the
 * system's settings.
 */
export function useNotificationPermission() {
  const [isGranted, setGranted] = useState(false);

  const read = useCallback(() => {
    void notificationPermission.read().then(status => setGranted(status === 'granted'));
  }, []);
  useEffect(read, [read]);

  async function change() {
    if (platform.os === 'ios' && !isGranted) {
      const status = await notificationPermission.request(['alert', 'badge', 'sound']);
      if (status === 'granted') return read();
    }
    await notificationPermission.openSettings();
  }

  return { isGranted, read, change: () => void change() };
}

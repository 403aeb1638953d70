import { useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';

import { ToastLayer } from '@/kit/modals/ToastLayer';
import { Toast, toastOutlet } from '@/services/toast';

const TOAST_DURATION = 5000;

/** Announces each toast and ends it in time, whichever layer draws it. */
export function ToastHost() {
  const toast = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current);

  useEffect(() => {
    if (!toast) return;
    AccessibilityInfo.announceForAccessibility(toast.message);
    if (toast.stays) return;
    const timer = setTimeout(Toast.hide, TOAST_DURATION);
    return () => clearTimeout(timer);
  }, [toast]);

  return <ToastLayer />;
}

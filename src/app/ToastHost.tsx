import { use, useEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { OverPage } from '@/kit/modals/OverPage';
import { ToastView } from '@/kit/modals/ToastView';
import { useIsInSight } from '@/kit/modals/useIsInSight';
import { Toast, toastOutlet } from '@/services/toast';

const TOAST_DURATION = 5000;

/** Shows each toast, lets screen readers say it, and hides it after its time. */
export function ToastHost() {
  const toast = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current);
  const isInSight = useIsInSight();
  const top = 8 + (use(SafeAreaInsetsContext)?.top ?? 0);

  useEffect(() => {
    if (!toast || !isInSight) return;
    AccessibilityInfo.announceForAccessibility(toast.message);
    if (toast.stays) return;
    const timer = setTimeout(Toast.hide, TOAST_DURATION);
    return () => clearTimeout(timer);
  }, [toast, isInSight]);

  const [last, setLast] = useState(toast);
  if (toast && toast !== last) setLast(toast);
  return (
    last && (
      <OverPage key={last.message} visible={toast !== null} style={{ top, start: 8, end: 8 }}>
        <ToastView {...last} />
      </OverPage>
    )
  );
}

import { useEffect, useSyncExternalStore } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Entrance } from '@/kit/layout/Entrance';
import { ToastView } from '@/kit/modals/ToastView';
import { Toast, toastOutlet } from '@/services/toast';

const TOAST_DURATION = 5000;

export function ToastHost() {
  const toast = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current);
  const insets = useSafeAreaInsets();

  useEffect(() => {
    if (!toast) return;
    AccessibilityInfo.announceForAccessibility(toast.message);
    const timer = setTimeout(Toast.hide, TOAST_DURATION);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    toast && (
      <Entrance key={toast.message} offset={-16} style={[styles.host, { top: insets.top + 8 }]}>
        <ToastView {...toast} />
      </Entrance>
    )
  );
}

const styles = StyleSheet.create({
  host: { position: 'absolute', start: 8, end: 8 },
});

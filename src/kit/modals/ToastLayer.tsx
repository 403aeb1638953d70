import { use, useEffect, useState, useSyncExternalStore } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { useAfterimage } from '@/device/browser/afterimage';
import { toastOutlet, type ToastContent } from '@/services/toast';

import { useTopModal } from './modalTurns';
import { useArrival, useIsPresent } from './presence';
import { ToastView } from './ToastView';

/** A toast that only changes its layer stands still. */
const drawnBefore = new WeakSet<ToastContent>();

function FloatingToast({ toast, visible }: { toast: ToastContent; visible: boolean }) {
  const top = 8 + (use(SafeAreaInsetsContext)?.top ?? 0);
  const opacity = useArrival(visible, { hasArrived: drawnBefore.has(toast) });
  useEffect(() => void drawnBefore.add(toast), [toast]);

  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });
  return (
    <Animated.View ref={useAfterimage()} style={[styles.toast, { top, opacity, transform: [{ translateY }] }]}>
      <ToastView {...toast} />
    </Animated.View>
  );
}

/** Nothing can lie over a modal, so each modal has a layer like the app's own, and the topmost draws the toast. */
export function ToastLayer({ modalId }: { modalId?: string }) {
  const toast = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current);
  const isTopmost = useTopModal() === modalId;
  const isPresent = useIsPresent(toast !== null);
  const [lastToast, setLastToast] = useState(toast);
  if (toast && toast !== lastToast) setLastToast(toast);

  if (!isTopmost || !isPresent || !lastToast) return null;
  return <FloatingToast key={lastToast.message} toast={lastToast} visible={toast !== null} />;
}

const styles = StyleSheet.create({ toast: { position: 'absolute', start: 8, end: 8 } });

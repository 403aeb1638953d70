import { use, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { PressGuard } from '@/device/PressGuard';
import { toastRoom } from '@/kit/modals/BelowToast';
import { OverPage } from '@/kit/modals/OverPage';
import { ToastView } from '@/kit/modals/ToastView';
import { useIsInSight } from '@/kit/modals/useIsInSight';
import { onStep, watchOwnSteps } from '@/services/navigation';
import { Toast, toastOutlet, type ToastContent } from '@/services/toast';

const TOAST_DURATION = 5000;

/** Hides a toast when its time is over. One that stays goes only when the customer has also left its page. */
function useTimeOf(toast: ToastContent | null, isRunning: boolean) {
  const [read, setRead] = useState<ToastContent>();
  const [left, setLeft] = useState<ToastContent>();

  useEffect(() => {
    if (!toast || !isRunning) return;
    const timer = setTimeout(() => (toast.stays ? setRead(toast) : Toast.hide()), TOAST_DURATION);
    return () => clearTimeout(timer);
  }, [toast, isRunning]);

  useEffect(() => {
    if (!toast?.stays) return;
    const hasGoneOn = watchOwnSteps();
    return onStep(() => hasGoneOn() && setLeft(toast));
  }, [toast]);

  const isDone = toast === read && toast === left;
  useEffect(() => {
    if (isDone) Toast.hide();
  }, [isDone]);
}

/** Shows each toast, lets screen readers say it, and hides it after its time. */
export function ToastHost() {
  const toast = useSyncExternalStore(toastOutlet.subscribe, toastOutlet.current);
  const isInSight = useIsInSight();
  const topInset = use(SafeAreaInsetsContext)?.top ?? 0;
  const [height, setHeight] = useState(0);

  useEffect(() => {
    if (toast && isInSight) AccessibilityInfo.announceForAccessibility(toast.message);
  }, [toast, isInSight]);

  useTimeOf(toast, isInSight);

  useLayoutEffect(() => {
    toastRoom.set(toast ? Math.max(height - topInset, 0) : 0);
  }, [toast, height, topInset]);

  const [last, setLast] = useState(toast);
  if (toast && toast !== last) setLast(toast);
  return (
    last && (
      <OverPage key={last.message} visible={toast !== null} style={{ top: 0, start: 0, end: 0 }}>
        <PressGuard>
          <ToastView
            message={last.message}
            error={last.error}
            title={last.title}
            topInset={topInset}
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          />
        </PressGuard>
      </OverPage>
    )
  );
}

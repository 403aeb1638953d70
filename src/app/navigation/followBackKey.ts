import { backKey } from '@/device/phone/backKey';
import { navigationRef } from '@/services/navigation';

/**
 * The navigation library hears a phone's back key by itself, but not a browser's Back button.
 * Called before anything is drawn, so that every screen and dialog is asked first.
 */
export function followBackKey() {
  backKey.subscribe(() => {
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
}

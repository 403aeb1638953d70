import { backKey } from '@/device/phone/backKey';
import { navigationRef } from '@/services/navigation';

/**
 * Goes back when the customer presses a browser's Back button, which the navigation library doesn't handle. The newest
 * listener is asked first, so call this before anything is drawn: screens and dialogs then come before it.
 */
export function followBackKey() {
  backKey.subscribe(() => {
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
}

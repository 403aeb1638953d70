import { platform } from '@/config/platform';

/** In the web build, the browser asks before it closes, leaves or reloads the page while `isBusy()` is true. */
export function askBeforeLeaving(isBusy: () => boolean) {
  if (!platform.isWebBuild) return;
  window.addEventListener('beforeunload', event => {
    // A hidden page is one that the customer has left already. `restoredPage` reloads it when she comes back.
    if (isBusy() && !document.documentElement.hidden) event.preventDefault();
  });
}

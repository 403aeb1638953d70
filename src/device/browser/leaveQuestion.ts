import { platform } from '@/config/platform';

/** In the web build, the browser asks before it closes, leaves or reloads the page while `isBusy()` is true. */
export function askBeforeLeaving(isBusy: () => boolean) {
  if (!platform.isWebBuild) return;
  window.addEventListener('beforeunload', event => isBusy() && event.preventDefault());
}

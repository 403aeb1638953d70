import { platform } from '@/config/platform';

/** While `isBusy` holds, the web build's customer is asked before the page is closed, left or loaded again. */
export function askBeforeLeaving(isBusy: () => boolean) {
  if (!platform.isWebBuild) return;
  window.addEventListener('beforeunload', event => isBusy() && event.preventDefault());
}

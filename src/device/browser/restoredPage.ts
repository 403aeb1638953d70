import { platform } from '@/config/platform';

/**
 * Ends the web build's session when the customer leaves its page. Some browsers keep a page that she has left, and show
 * it again when she comes back, with everything in its memory. Such a page loads anew, and until then shows nothing.
 */
export function endWithPage() {
  if (!platform.isWebBuild) return;
  window.addEventListener('pagehide', event => (document.documentElement.hidden = event.persisted));
  window.addEventListener('pageshow', event => event.persisted && location.reload());
}

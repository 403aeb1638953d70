import { platform } from '@/config/platform';

/**
 * Loads the page anew, and gives false where that would help nobody: in the place of an app without a connection stands
 * the browser's own error page.
 */
export async function reloadPage() {
  if (!platform.isBrowser) return false;
  const answer = await fetch(location.pathname, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  if (answer?.ok) location.reload();
  return Boolean(answer?.ok);
}

import { platform } from '@/config/platform';

/** Reloads the page. Without a connection it returns false instead, since the browser would show its error page. */
export async function reloadPage() {
  if (!platform.isBrowser) return false;
  const answer = await fetch(location.pathname, { method: 'HEAD', cache: 'no-store' }).catch(() => undefined);
  if (answer?.ok) location.reload();
  return Boolean(answer?.ok);
}

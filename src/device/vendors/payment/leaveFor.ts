import { orElse } from '../../outcomes';
import { links } from '../../phone/links';
import { isWebAddress } from '../../webAddress';

/** These name a script or what this phone holds, and never another app. */
const isInner = (address: string) => /^(about|blob|content|data|file|javascript)?:/i.test(address);

const open = (address: string) => orElse(false, async () => !isInner(address) && links.open(address));

/**
 * Opens another page or app, as a browser does when a bank's page leads there. Pages for Android name an app in pieces,
 * and beside it the page for a phone without that app.
 */
export async function leaveFor(address: string) {
  const [, path, names = ''] = /^intent:(.*)#Intent(;.*)/i.exec(address) ?? [];
  if (path === undefined) return open(address);
  const named = (name: string) => decodeURIComponent(new RegExp(`;${name}=([^;]*)`).exec(names)?.[1] ?? '');
  const page = named('S.browser_fallback_url');
  return (await open(`${named('scheme')}:${path}`)) || (isWebAddress(page) && open(page));
}

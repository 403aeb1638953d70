import { orElse } from '../../outcomes';
import { links } from '../../phone/links';
import { isWebAddress } from '../../webAddress';

/** True for an address that names a script or something on this phone. A bank's page must not open such an address. */
const isInner = (address: string) => /^(about|blob|content|data|file|javascript)?:/i.test(address);

const open = (address: string) => orElse(false, async () => !isInner(address) && links.open(address));

/**
 * Opens a bank's link outside the app, in the browser or in another app. Links for Android may be an "intent:", which
 * names the app's address in parts, and may add a web page for a phone without that app.
 */
export async function openBankLink(address: string) {
  const [, path, names = ''] = /^intent:(.*)#Intent(;.*)/i.exec(address) ?? [];
  if (path === undefined) return open(address);
  const named = (name: string) => decodeURIComponent(new RegExp(`;${name}=([^;]*)`).exec(names)?.[1] ?? '');
  const page = named('S.browser_fallback_url');
  return (await open(`${named('scheme')}:${path}`)) || (isWebAddress(page) && open(page));
}

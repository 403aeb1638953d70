import { platform } from '@/device/platform';

/** The link in the page's fragment, in the form that the running system would hand it over. It leaves the address bar. */
export function takeLinkFromAddressBar(): string | null {
  if (!platform.isBrowser || location.hash.length <= 1) return null;
  const link = platform.os === 'ios' ? `velmora://${location.hash.slice(1)}` : location.href;
  history.replaceState(history.state, '', location.pathname + location.search);
  return link;
}

/** Taken at once, so that neither a reload nor the Back button follows the link again. */
export const openingLink = takeLinkFromAddressBar();

export const queryParameter = (name: string) =>
  platform.isBrowser ? new URLSearchParams(location.search).get(name) : null;

/** Puts another web page in the app's place. */
export function leaveFor(address: string) {
  if (platform.isBrowser) location.assign(address);
}

import { platform } from '@/config/platform';

interface HistoryEntry {
  /** The fragment that the app has followed or has set itself. If the address shows another one, it is a new link. */
  fragment?: string;
}

const currentEntry = (): HistoryEntry => Object(history.state);

/**
 * Whether the address names the page in front, so that a reload leads back to it. The preview's does only in
 * development, where a change to the code may reload the page.
 */
const keepsPlace = () => platform.isWebBuild || (platform.isBrowser && process.env.NODE_ENV === 'development');

function setFragment(fragment: string, search: string) {
  history.replaceState({ ...currentEntry(), fragment }, '', location.pathname + search + fragment);
}

/**
 * Returns the link in the address's fragment, in the form in which the system would pass it to the app. Removes it from
 * the address bar, since it may contain a secret. Only the name of a page that needs a sign-in stays there: after a
 * reload of the web build the customer signs in again, and then returns to that page.
 */
function takeLinkFromAddressBar(): string | null {
  const { hash } = location;
  if (hash.length <= 1) return null;
  const link = platform.os === 'ios' ? `velmora://${hash.slice(1)}` : location.href;
  setFragment(keepsPlace() && /^#(connected\b|login$)/.test(hash) ? hash : '', location.search);
  return link;
}

let openingLink: string | null | undefined;

/** Returns the link that opened the page. The first call must come before `pageHistory` copies the history entry. */
export function takeOpeningLink() {
  if (openingLink === undefined) openingLink = platform.isBrowser ? takeLinkFromAddressBar() : null;
  return openingLink;
}

/**
 * Returns the new link in the address, if any. A step through the browser's history changes the address too, but is no
 * link.
 */
export const takeNewLink = () => (currentEntry().fragment === location.hash ? null : takeLinkFromAddressBar());

/** Returns the path of the page that the web build's address names. */
export const pageInAddress = () => (platform.isWebBuild ? location.hash.slice(1) : '');

let shownFragment: string | undefined;

/** Shows a page's path in the web build's address. An empty path shows none. */
export function showInAddress(path: string) {
  if (!keepsPlace()) return;
  shownFragment = path && `#${path}`;
  setFragment(shownFragment, '');
}

/**
 * Shows the current page's path again after a step to an older history entry, which has the path of an earlier page.
 */
export function refreshAddress() {
  if (shownFragment !== undefined) setFragment(shownFragment, '');
}

export const queryParameter = (name: string) =>
  platform.isBrowser ? new URLSearchParams(location.search).get(name) : null;

/** Opens another web page in place of the app. */
export function leaveFor(address: string) {
  if (platform.isBrowser) location.assign(address);
}

import { platform } from '@/config/platform';

interface HistoryEntry {
  /** The fragment that the app has followed or set itself. Any other is a new link. */
  fragment?: string;
}

const currentEntry = (): HistoryEntry => Object(history.state);

/** The preview too while the app is worked on, since each changed text loads it anew. */
const keepsPlace = () => platform.isWebBuild || (platform.isBrowser && process.env.NODE_ENV === 'development');

function setFragment(fragment: string, search: string) {
  history.replaceState({ ...currentEntry(), fragment }, '', location.pathname + search + fragment);
}

/**
 * The link in the page's fragment, in the form that the running system would hand it over. It leaves the address bar,
 * since it may hold a secret. Only the name of a page that needs the sign-in stays: the web build signs in anew after
 * a reload, and then goes on there.
 */
function takeLinkFromAddressBar(): string | null {
  const { hash } = location;
  if (hash.length <= 1) return null;
  const link = platform.os === 'ios' ? `velmora://${hash.slice(1)}` : location.href;
  setFragment(keepsPlace() && /^#(connected\b|login$)/.test(hash) ? hash : '', location.search);
  return link;
}

let openingLink: string | null | undefined;

/** The link that opened the page. The first call takes it, and must come before the history entry is copied. */
export function takeOpeningLink() {
  if (openingLink === undefined) openingLink = platform.isBrowser ? takeLinkFromAddressBar() : null;
  return openingLink;
}

/** A step through the browser's history changes the fragment too, but brings no link. */
export const takeNewLink = () => (currentEntry().fragment === location.hash ? null : takeLinkFromAddressBar());

/** The path of the page that the web build's address names. */
export const pageInAddress = () => (platform.isWebBuild ? location.hash.slice(1) : '');

let shownFragment: string | undefined;

/** Names a page in the web build's address; an empty path names none. */
export function showInAddress(path: string) {
  if (!keepsPlace()) return;
  shownFragment = path && `#${path}`;
  setFragment(shownFragment, '');
}

/** For a history entry that was in front before the page changed. */
export function refreshAddress() {
  if (shownFragment !== undefined) setFragment(shownFragment, '');
}

export const queryParameter = (name: string) =>
  platform.isBrowser ? new URLSearchParams(location.search).get(name) : null;

/** Puts another web page in the app's place. */
export function leaveFor(address: string) {
  if (platform.isBrowser) location.assign(address);
}

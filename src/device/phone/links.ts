import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';

export interface OpenOptions {
  /** True for an address that signs the customer in. It must not be recorded. */
  isSecret?: boolean;
  /** The tab in which to open the address. */
  tab?: ReservedTab;
}

/** A tab that has no page yet. Null on a phone, and if the browser has blocked the tab. */
type ReservedTab = Window | null;

/** Opens addresses outside the app. */
export interface Links {
  canOpen: (url: string) => Promise<boolean>;
  /** Returns false if the browser has blocked the new tab. */
  open: (url: string, options?: OpenOptions) => Promise<boolean>;
  /** Opens an empty tab for an address that the app must still request. A browser allows a new tab only at a press. */
  reserveTab: () => ReservedTab;
}

const isOpenable = (url: string) => /^(https?|mailto|tel):/i.test(url);

function openTab(url: string) {
  const tab = window.open(url, '_blank');
  // The new page must not have access to the app. With the option "noopener", `open` would always return null, and a
  // blocked tab would look the same as an open one.
  if (tab) tab.opener = null;
  return tab;
}

export const links: Links = {
  canOpen: async url => recordCall('links.canOpen', [url], () => isOpenable(url)),
  open: async (url, { isSecret, tab } = {}) =>
    recordCall('links.open', isSecret ? [] : [url], () => {
      if (!isOpenable(url)) throw new Error('A browser cannot open this address');
      if (tab && !tab.closed) tab.location.replace(url);
      else return openTab(url) !== null;
      return true;
    }),
  reserveTab: () => (platform.isPhone ? null : openTab('')),
};

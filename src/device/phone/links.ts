import { platform } from '@/config/platform';

import { recordCall } from '../standIns/preview';

export interface OpenOptions {
  /** For an address that signs its holder in: it is written down nowhere. */
  isSecret?: boolean;
  /** Takes the address. */
  tab?: ReservedTab;
}

/** A tab without a page yet. Null on a phone, and where the browser blocked it. */
type ReservedTab = Window | null;

/** Opens addresses outside the app. */
export interface Links {
  canOpen: (url: string) => Promise<boolean>;
  /** Answers false where the browser has blocked the new tab. */
  open: (url: string, options?: OpenOptions) => Promise<boolean>;
  /** A browser lets a page open a tab at a press, and not once an answer has come. */
  reserveTab: () => ReservedTab;
}

const isOpenable = (url: string) => /^(https?|mailto|tel):/i.test(url);

function openTab(url: string) {
  const tab = window.open(url, '_blank');
  // The page must not reach the app. Asked for with "noopener", a blocked tab couldn't be told from an open one.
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

import { recordCall } from '../standIns/preview';

/** Opens addresses outside the app. */
export interface Links {
  canOpen: (url: string) => Promise<boolean>;
  /** `isSecret` is for an address that signs its holder in: it is written down nowhere. */
  open: (url: string, options?: { isSecret: boolean }) => Promise<void>;
}

const isOpenable = (url: string) => /^(https?|mailto|tel):/i.test(url);

export const links: Links = {
  canOpen: async url => recordCall('links.canOpen', [url], () => isOpenable(url)),
  open: async (url, options) =>
    recordCall('links.open', options?.isSecret ? [] : [url], () => {
      if (!isOpenable(url)) throw new Error('A browser cannot open this address');
      window.open(url, '_blank', 'noopener');
    }),
};

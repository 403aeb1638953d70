import { Linking } from 'react-native';

import type { Links } from './links';

export const links: Links = {
  canOpen: url => Linking.canOpenURL(url),
  open: async url => {
    await Linking.openURL(url);
    return true;
  },
  reserveTab: () => null,
};

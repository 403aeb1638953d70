import { Linking } from 'react-native';

import type { SystemLinks } from './systemLinks';

export const systemLinks: SystemLinks = {
  subscribe(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};

import { BackHandler } from 'react-native';

import type { BackKey } from './backKey';

export const backKey: BackKey = {
  subscribe(takesPress) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', takesPress);
    return () => subscription.remove();
  },
};

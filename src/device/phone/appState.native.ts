import { AppState as ReactNativeAppState, type AppStateStatus } from 'react-native';

import type { AppState, AppStatus } from './appState';

const known = (status: AppStateStatus): AppStatus =>
  status === 'active' || status === 'background' ? status : 'inactive';

export const appState: AppState = {
  current: () => known(ReactNativeAppState.currentState),
  subscribe(listener) {
    const subscription = ReactNativeAppState.addEventListener('change', status => listener(known(status)));
    return () => subscription.remove();
  },
};

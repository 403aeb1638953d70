import { type AppStateStatus, AppState as ToolkitAppState } from 'react-native';

import type { AppState, AppStatus } from './appState';

const known = (status: AppStateStatus): AppStatus =>
  status === 'active' || status === 'background' ? status : 'inactive';

export const appState: AppState = {
  current: () => known(ToolkitAppState.currentState),
  subscribe(listener) {
    const subscription = ToolkitAppState.addEventListener('change', status => listener(known(status)));
    return () => subscription.remove();
  },
};

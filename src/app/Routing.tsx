import { useEffect } from 'react';

import type { AppStore } from '@/services/store';

import { createNavigator } from './navigation/createNavigator';
import { routeTable } from './navigation/routes';
import { startRouting } from './routing/startRouting';
import { Snackbar } from './Snackbar';

const RootNavigator = createNavigator(routeTable);

export function Routing({ store }: { store: AppStore }) {
  useEffect(() => startRouting(store), [store]);

  return (
    <>
      <RootNavigator />
      <Snackbar />
    </>
  );
}

import { useEffect } from 'react';

import { GenericPostRequestModal } from '@/kit/modals/PostRequestModal';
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
      <GenericPostRequestModal loadingSelector="unsuspendSuccess" />
    </>
  );
}

import { useEffect } from 'react';

import { createNavigator } from './navigation/createNavigator';
import { routeTable } from './navigation/routes';
import { checkAppVersion } from './versionCheck';

const RootNavigator = createNavigator(routeTable);

export function Routing() {
  useEffect(() => {
    checkAppVersion().catch((error: unknown) => console.info(error));
  }, []);

  return <RootNavigator />;
}

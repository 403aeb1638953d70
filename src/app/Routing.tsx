import { useEffect } from 'react';

import { launchScreen } from '@/device/launchScreen';
import { ignoringFailure } from '@/device/outcomes';
import { fetchEventsConfigRequest } from '@/services/events';
import { useAppDispatch } from '@/services/store';

import { createNavigator } from './navigation/createNavigator';
import { routeTable } from './navigation/routes';
import { Snackbar } from './Snackbar';
import { checkAppVersion } from './versionCheck';

const RootNavigator = createNavigator(routeTable);

export function Routing() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    ignoringFailure(launchScreen.hide);
    dispatch(fetchEventsConfigRequest());
    checkAppVersion().catch((error: unknown) => console.info(error));
  }, [dispatch]);

  return (<><RootNavigator /><Snackbar /></>);
}

import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { openDialogs } from './openDialogs';

/**
 * An iPhone's share sheet may close without telling the app: if the customer picks an app in it and cancels there,
 * React Native drops the answer. Every dialog and notice would then wait until the next start. So when the customer
 * touches the app, all sheets count as closed, since none can lie over it.
 */
export const GestureRoot = (props: ViewProps) => (
  <GestureHandlerRootView onTouchStart={openDialogs.forgetSheets} {...props} />
);

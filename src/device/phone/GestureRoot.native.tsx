import type { ViewProps } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { openDialogs } from './openDialogs';

/**
 * An iPhone may not tell that its share sheet has closed: where the customer has picked an app in it and cancelled there,
 * the toolkit drops the answer. Every dialog and notice would then wait until the next start. A touch that reaches the
 * app shows that no sheet lies over it.
 */
export const GestureRoot = (props: ViewProps) => (
  <GestureHandlerRootView onTouchStart={openDialogs.forgetSheets} {...props} />
);

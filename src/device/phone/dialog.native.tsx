import { Alert } from 'react-native';

import type { Dialog } from './dialog';
import { openDialogs } from './openDialogs';

export const dialog: Dialog = {
  show: ({ title, text, buttons, isDismissable }) =>
    openDialogs.until(
      () =>
        new Promise(resolve =>
          Alert.alert(
            title,
            text,
            buttons.map(button => ({ text: button, onPress: () => resolve(button) })),
            { cancelable: isDismissable, onDismiss: () => resolve(null) },
          ),
        ),
    ),
};

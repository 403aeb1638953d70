import { Alert } from 'react-native';

import { appState } from './appState';
import type { Dialog } from './dialog';
import { openDialogs } from './openDialogs';
import { untilActive } from './untilActive';

export const dialog: Dialog = {
  show: ({ title, text, buttons, isDismissable }) =>
    openDialogs.until(async () => {
      // Android drops a dialog that is wanted while the app is away, and then nobody answers it.
      if (appState.current() === 'background') await untilActive();
      return new Promise(resolve =>
        Alert.alert(
          title,
          text,
          buttons.map(button => ({ text: button, onPress: () => resolve(button) })),
          { cancelable: isDismissable, onDismiss: () => resolve(null) },
        ),
      );
    }),
};

import { Alert } from 'react-native';

import { appState } from './appState';
import type { Dialog } from './dialog';
import { openDialogs } from './openDialogs';

/** Android drops a dialog that is wanted while the app is away, and then nobody answers it. */
async function untilInFront() {
  if (appState.current() !== 'background') return;
  await new Promise<void>(resolve => {
    const unsubscribe = appState.subscribe(status => {
      if (status !== 'active') return;
      unsubscribe();
      resolve();
    });
  });
}

export const dialog: Dialog = {
  show: ({ title, text, buttons, isDismissable }) =>
    openDialogs.until(async () => {
      await untilInFront();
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

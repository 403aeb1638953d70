import { Alert } from 'react-native';

import type { Dialog } from './dialog';

export const dialog: Dialog = {
  show: ({ title, text, buttons, isDismissable }) =>
    new Promise(resolve =>
      Alert.alert(
        title,
        text,
        buttons.map(button => ({ text: button, onPress: () => resolve(button) })),
        { cancelable: isDismissable, onDismiss: () => resolve(null) },
      ),
    ),
};

import { Alert } from 'react-native';

import { createQueue } from '../outcomes';
import { PRESS_DELAY } from '../PressGuard';
import { appState } from './appState';
import type { Dialog, DialogRequest } from './dialog';
import { openDialogs } from './openDialogs';
import { untilActive } from './untilActive';

async function ask(request: DialogRequest): Promise<string | null> {
  // Android drops a dialog that is wanted while the app is away, and then nobody answers it.
  if (appState.current() === 'background') await untilActive();
  const start = Date.now();
  const { title, text, buttons, isDismissable } = request;
  const answer = await new Promise<string | null>(resolve =>
    Alert.alert(
      title,
      text,
      buttons.map(button => ({ text: button, onPress: () => resolve(button) })),
      { cancelable: isDismissable, onDismiss: () => resolve(null) },
    ),
  );
  // An alert can't ignore a press. A customer who answers it so soon hasn't read it, so it comes again.
  return Date.now() - start < PRESS_DELAY ? ask(request) : answer;
}

/** Android has one alert, which a new one would dismiss. */
const questions = createQueue();

export const dialog: Dialog = {
  show: request => openDialogs.until(() => questions.add(() => ask(request)), { isAlert: true }),
};

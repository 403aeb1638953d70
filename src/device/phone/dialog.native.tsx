import { Alert } from 'react-native';

import { createQueue } from '../outcomes';
import { PRESS_DELAY } from '../PressGuard';
import { appState } from './appState';
import type { Dialog, DialogRequest } from './dialog';
import { openDialogs } from './openDialogs';
import { untilActive } from './untilActive';

async function ask(request: DialogRequest): Promise<string | null> {
  // Android drops a dialog that is opened while the app is in the background, and its answer would never come.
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
  // The system's alert can't ignore an early press. A customer who answers so soon hasn't read it, so show it again.
  return Date.now() - start < PRESS_DELAY ? ask(request) : answer;
}

/** On Android a new alert would dismiss the open one, so the questions are asked one after the other. */
const questions = createQueue();

export const dialog: Dialog = {
  show: request => openDialogs.show(() => questions.add(() => ask(request)), { isAlert: true }),
};

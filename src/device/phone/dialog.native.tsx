import { Alert } from 'react-native';

import { platform } from '@/config/platform';

import { createQueue } from '../outcomes';
import { PRESS_DELAY } from '../PressGuard';
import { appState } from './appState';
import type { Dialog, DialogRequest } from './dialog';
import { openDialogs } from './openDialogs';
import { untilActive } from './untilActive';

/**
 * Shows the system's alert. Returns undefined if the customer leaves the app first on Android. An alert that Android
 * gets in that moment never shows and never answers, and the app can't tell it from one that has shown.
 */
const alert = ({ title, text, buttons, isDismissable }: DialogRequest) =>
  new Promise<string | null | undefined>(resolve => {
    const unsubscribe = appState.subscribe(status => {
      if (status === 'background' && !platform.isIPhone) end(undefined);
    });
    function end(answer: string | null | undefined) {
      unsubscribe();
      resolve(answer);
    }
    Alert.alert(
      title,
      text,
      buttons.map(button => ({ text: button, onPress: () => end(button) })),
      { cancelable: isDismissable, onDismiss: () => end(null) },
    );
  });

async function ask(request: DialogRequest): Promise<string | null> {
  // Android drops a dialog that is opened while the app is in the background, and its answer would never come.
  if (appState.current() === 'background') await untilActive();
  const start = Date.now();
  const answer = await alert(request);
  // The system's alert can't ignore an early press. A customer who answers so soon hasn't read it, so show it again. On
  // Android, the new alert takes the place of one that is still open.
  return answer === undefined || Date.now() - start < PRESS_DELAY ? ask(request) : answer;
}

/** On Android a new alert would dismiss the open one, so the questions are asked one after the other. */
const questions = createQueue();

export const dialog: Dialog = {
  show: request => openDialogs.show(() => questions.add(() => ask(request)), { isAlert: true }),
};

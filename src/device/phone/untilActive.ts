import { appState } from './appState';

/** Resolves when the app is active. It isn't while another app is in front, or while the system asks something. */
export async function untilActive() {
  if (appState.current() === 'active') return;
  await new Promise<void>(resolve => {
    const unsubscribe = appState.subscribe(status => {
      if (status !== 'active') return;
      unsubscribe();
      resolve();
    });
  });
}

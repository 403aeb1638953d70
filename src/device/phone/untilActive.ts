import { appState } from './appState';

/** Resolves when the app is the one in use, which it isn't while the system itself asks something. */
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

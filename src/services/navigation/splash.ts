import { getRootRouteNames, isOn, onStep } from './service';

export const isSplashInFront = () => isOn('splashscreen');

/** Whether the first page has been drawn, but the splash still covers it. */
export const isDrawnBehindSplash = () => isSplashInFront() && getRootRouteNames().length > 1;

/**
 * Runs `run` once the splash has gone, or at once if there is none. Use it for work that belongs to the opening of a
 * page, and for messages that the customer hasn't asked for. Returns a function that cancels it.
 */
export function whenUncovered(run: () => void) {
  if (!isSplashInFront()) {
    run();
    return () => {};
  }
  let isWanted = true;
  const unsubscribe = onStep(() => {
    if (isSplashInFront()) return;
    unsubscribe();
    // Let the page appear first.
    requestAnimationFrame(() => setTimeout(() => isWanted && run()));
  });
  return () => {
    isWanted = false;
    unsubscribe();
  };
}

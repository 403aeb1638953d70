import { getRootRouteNames, isOn, onStep } from './service';

export const isSplashInFront = () => isOn('splashscreen');

/** The start draws the first page while the splash still covers it. */
export const isDrawnBehindSplash = () => isSplashInFront() && getRootRouteNames().length > 1;

/**
 * For what belongs to the opening of a page, or speaks up unasked: runs it once the splash has gone, or at once where
 * there is none. The result takes the order back.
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
    // The page shows first.
    requestAnimationFrame(() => setTimeout(() => isWanted && run()));
  });
  return () => {
    isWanted = false;
    unsubscribe();
  };
}

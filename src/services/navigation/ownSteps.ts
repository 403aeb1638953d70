import { afterPaint } from '../afterPaint';
import { getCurrentRoute, navigationRef, onStep } from './service';

interface Tree {
  readonly index?: number;
  readonly routes: readonly { readonly key?: string; readonly state?: Tree }[];
}

/** Returns the keys of the focused routes, from the root to the page in front. */
function keysAlong(tree?: Tree): (string | undefined)[] {
  const route = tree?.routes[tree.index ?? tree.routes.length - 1];
  return route ? [route.key, ...keysAlong(route.state)] : [];
}

function placeInFront() {
  const tree = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return { root: tree?.key, keys: keysAlong(tree), isSplash: getCurrentRoute()?.name === 'splashscreen' };
}

let place = placeInFront();
let steps = 0;
let isLedByApp = false;

function countSteps() {
  const { root, keys, isSplash } = place;
  place = placeInFront();
  // A reset gives the root a new key. A navigator that has just been drawn only adds keys or fills in missing ones,
  // which is no step to another page.
  const isSamePage = keys.every((key, depth) => key === undefined || key === place.keys[depth]);
  if (!isLedByApp && place.root === root && !isSplash && !isSamePage) steps++;
  return steps;
}

onStep(countSteps);

/** Runs a step to another page that isn't the customer's own, such as one for a link. `watchOwnSteps` ignores it. */
export function withoutOwnStep(step: () => void) {
  countSteps();
  isLedByApp = true;
  step();
  // A page inside another navigator opens only when that navigator is drawn again.
  afterPaint(() => {
    countSteps();
    isLedByApp = false;
  });
}

/**
 * Returns a function that says whether the customer has opened another page since this call. A page that has replaced
 * all others doesn't count, because the app itself opens it after the start, a sign-in or a sign-out.
 */
export function watchOwnSteps() {
  const before = countSteps();
  return () => countSteps() !== before;
}

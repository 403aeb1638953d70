import { afterPaint } from '../afterPaint';
import { getCurrentRoute, navigationRef, onStep } from './service';

interface Tree {
  readonly index?: number;
  readonly routes: readonly { readonly key?: string; readonly state?: Tree }[];
}

/** From the root down to the page in front. */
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
let isLed = false;

function countSteps() {
  const { root, keys, isSplash } = place;
  place = placeInFront();
  // A reset gives the root a new key. A navigator that has just been drawn only adds to the way, or fills in its keys.
  const isSameWay = keys.every((key, depth) => key === undefined || key === place.keys[depth]);
  if (!isLed && place.root === root && !isSplash && !isSameWay) steps++;
  return steps;
}

onStep(countSteps);

/** For a step that the app takes by itself, such as a link's. */
export function withoutOwnStep(step: () => void) {
  countSteps();
  isLed = true;
  step();
  // A page within another opens only when that one is drawn again.
  afterPaint(() => {
    countSteps();
    isLed = false;
  });
}

/**
 * Tells later whether the customer has gone to another page since now. A page that took the place of all others isn't
 * counted: the start, a sign-in or a sign-out leads there by itself.
 */
export function watchOwnSteps() {
  const before = countSteps();
  return () => countSteps() !== before;
}

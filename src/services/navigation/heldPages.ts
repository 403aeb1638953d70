import type { Unsubscribe } from '@/device/listeners';

import { getStore, type RootState } from '../store';
import { watchOwnSteps } from './ownSteps';
import { isOn, navigationRef, onStep } from './service';
import { isAtDeadEnd } from './useDeadEnd';

// Whatever opens a page for which nobody has just pressed asks here whether it may: a link, the start, a return to the
// app, an ended session. A late answer asks `untilPageIsLeft`, `pageInFront` or `showEnd`.

/** In milliseconds. Lets the page that comes next come in first, and the next step of a payment begin. */
export const SETTLING = 300;

let isBusy: (state: RootState) => boolean = () => false;

/** The app hands in what these services can't know. */
export function holdPagesWhile(isHeld: typeof isBusy) {
  isBusy = isHeld;
}

/** While the customer pays or changes a line, another page would change what it is for, or hide how it ended. */
export function arePagesHeld() {
  const store = getStore();
  return store !== undefined && isBusy(store.getState());
}

type PageTree = NonNullable<ReturnType<typeof navigationRef.getRootState>>;

let openPages: PageTree | undefined;
onStep(() => (openPages = navigationRef.getRootState()));

/** A navigator would obey the parameters that once opened its first page again. */
const withoutOpening = (tree: PageTree): PageTree => ({
  ...tree,
  routes: tree.routes.map(route =>
    route.state ? { ...route, params: undefined, state: withoutOpening(route.state as PageTree) } : route,
  ),
});

/**
 * Where the system draws the app anew while pages are held, it begins with the pages that were open: there the customer
 * is told how her payment ends. Otherwise it begins with the splash, which leads home.
 */
export const heldPages = () => (arePagesHeld() && openPages ? withoutOpening(openPages) : undefined);

/** From these pages whoever is signed in is led on to the dashboard. Any other is in use, or was opened by a link. */
export const isAtTheDoor = () => isOn('splashscreen', 'welcome', 'login', 'auth', 'authDuringSignUp');

/** Nobody pays, and the customer has left the page that tells how that has ended. */
export const arePagesFree = () => !arePagesHeld() && !isAtDeadEnd();

type Subscribe = (look: () => void) => Unsubscribe;

/**
 * Runs `run` once it has been free for a moment: what ends may bring its last word a little later. Gives that what tells
 * whether the customer has gone on by herself since then. It looks at each change of the store and of the page, and at
 * the further ones. The result calls it off.
 */
export function onceFree(isFree: () => boolean, run: (hasGoneOn: () => boolean) => void, changes: Subscribe[] = []) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const subscriptions = [getStore()?.subscribe(look), ...[onStep, ...changes].map(subscribe => subscribe(look))];

  function look() {
    if (!isFree()) {
      clearTimeout(timer);
      timer = undefined;
    } else {
      timer ??= setTimeout(end, SETTLING, watchOwnSteps());
    }
  }

  function end(hasGoneOn: () => boolean) {
    timer = undefined;
    // The page that tells how it ended has drawn itself meanwhile. Whoever leaves it is heard above.
    if (!isFree()) return;
    callOff();
    run(hasGoneOn);
  }

  function callOff() {
    clearTimeout(timer);
    subscriptions.forEach(unsubscribe => unsubscribe?.());
  }

  look();
  return callOff;
}

export const whenPagesAreFree = () => new Promise<() => boolean>(resolve => onceFree(arePagesFree, resolve));

/**
 * From the moment at which a page is wanted, to be asked when it is ready to open. That waits for the end of a payment,
 * and gives false where the customer has gone on by herself.
 */
export function wantPage() {
  const hasGoneOn = watchOwnSteps();
  return { mayOpen: async () => !(arePagesHeld() ? await whenPagesAreFree() : hasGoneOn)() };
}

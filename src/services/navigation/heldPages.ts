import type { Unsubscribe } from '@/device/listeners';

import { getStore, type RootState } from '../store';
import { watchOwnSteps } from './ownSteps';
import { isOn, navigationRef, onStep } from './service';
import { isAtDeadEnd } from './useDeadEnd';

// Code that opens a page without a press of the customer must ask here whether it may: for a link, at the start, after
// a return to the app, or when a session has ended. For an answer that comes late, use `untilPageIsLeft`, `pageInFront`
// or `showEnd` instead.

/**
 * How long the app must have been free before a page or notice opens, in milliseconds. Meanwhile the next page may
 * open, or the next step of a payment may begin.
 */
export const SETTLE_TIME = 300;

let isBusy: (state: RootState) => boolean = () => false;

/** Sets the function that says whether the customer is paying or changing a line. Only the features know that. */
export function holdPagesWhile(isHeld: typeof isBusy) {
  isBusy = isHeld;
}

/**
 * True while the customer pays or changes a line. A page that opens then could change her choice or hide the result.
 */
export function arePagesHeld() {
  const store = getStore();
  return store !== undefined && isBusy(store.getState());
}

type PageTree = NonNullable<ReturnType<typeof navigationRef.getRootState>>;

let openPages: PageTree | undefined;
onStep(() => (openPages = navigationRef.getRootState()));

/** Removes the navigators' parameters. They name the page that was opened first, and would open it again. */
const withoutOpening = (tree: PageTree): PageTree => ({
  ...tree,
  routes: tree.routes.map(route =>
    route.state ? { ...route, params: undefined, state: withoutOpening(route.state as PageTree) } : route,
  ),
});

/**
 * Returns the pages with which the app must begin when the system draws it anew. During a payment these are the pages
 * that were open, because they tell the customer how it ends. Otherwise it returns undefined, and the app begins with
 * the splash.
 */
export const heldPages = () => (arePagesHeld() && openPages ? withoutOpening(openPages) : undefined);

/**
 * Whether one of the entry pages is in front. From these the app leads a customer who is signed in to the dashboard. On
 * any other page she stays: she is using it, or a link has opened it.
 */
export const isOnEntryPage = () => isOn('splashscreen', 'welcome', 'login', 'auth', 'authDuringSignUp');

/** Whether a page may open: the customer isn't paying, and has left the page that tells how her payment ended. */
export const arePagesFree = () => !arePagesHeld() && !isAtDeadEnd();

type Subscribe = (look: () => void) => Unsubscribe;

/**
 * Runs `run` once `isFree` has been true for `SETTLE_TIME` milliseconds. `run` gets a function that says whether the
 * customer has opened another page since. `isFree` is checked at each change of the store and of the page in front, and
 * at the further `changes`. Returns a function that cancels it.
 */
export function onceFree(isFree: () => boolean, run: (hasGoneOn: () => boolean) => void, changes: Subscribe[] = []) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const subscriptions = [getStore()?.subscribe(look), ...[onStep, ...changes].map(subscribe => subscribe(look))];

  function look() {
    if (!isFree()) {
      clearTimeout(timer);
      timer = undefined;
    } else {
      timer ??= setTimeout(end, SETTLE_TIME, watchOwnSteps());
    }
  }

  function end(hasGoneOn: () => boolean) {
    timer = undefined;
    // Meanwhile a page may have opened that tells how a payment ended. When the customer leaves it, `look` runs again.
    if (!isFree()) return;
    cancel();
    run(hasGoneOn);
  }

  function cancel() {
    clearTimeout(timer);
    subscriptions.forEach(unsubscribe => unsubscribe?.());
  }

  look();
  return cancel;
}

export const whenPagesAreFree = () => new Promise<() => boolean>(resolve => onceFree(arePagesFree, resolve));

/**
 * Call this when a page is wanted, and `mayOpen` when the page is ready to open. `mayOpen` waits for the end of a
 * payment, and returns false if the customer has opened another page since.
 */
export function wantPage() {
  const hasGoneOn = watchOwnSteps();
  return { mayOpen: async () => !(arePagesHeld() ? await whenPagesAreFree() : hasGoneOn)() };
}

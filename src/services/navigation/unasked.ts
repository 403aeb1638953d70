import { getStore, type RootState } from '../store';
import { watchOwnSteps } from './ownSteps';
import { isOn, navigationRef } from './service';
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

/** From these pages whoever is signed in is led on to the dashboard. Any other is in use, or was opened by a link. */
export const isAtTheDoor = () => isOn('splashscreen', 'welcome', 'login', 'auth', 'authDuringSignUp');

/**
 * Resolves when the payment has ended, and the customer has left the page that tells how. Gives what tells whether she
 * has gone on by herself since then.
 */
export function whenPagesAreFree() {
  return new Promise<() => boolean>(resolve => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const subscriptions = [getStore()?.subscribe(look), navigationRef.addListener('state', look)];

    function look() {
      if (arePagesHeld() || isAtDeadEnd()) {
        clearTimeout(timer);
        timer = undefined;
      } else {
        timer ??= setTimeout(end, SETTLING, watchOwnSteps());
      }
    }

    function end(hasGoneOn: () => boolean) {
      timer = undefined;
      // The page that tells how it ended has drawn itself meanwhile. Whoever leaves it is heard above.
      if (isAtDeadEnd()) return;
      subscriptions.forEach(unsubscribe => unsubscribe?.());
      resolve(hasGoneOn);
    }

    look();
  });
}

/**
 * From the moment at which a page is wanted, to be asked when it is ready to open. That waits for the end of a payment,
 * and gives false where the customer has gone on by herself.
 */
export function wantPage() {
  const hasGoneOn = watchOwnSteps();
  return { mayOpen: async () => !(arePagesHeld() ? await whenPagesAreFree() : hasGoneOn)() };
}

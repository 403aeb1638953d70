import { refreshAddress, takeOpeningLink } from './addressBar';

/*
 * Lets the app answer the browser's Back button. The app adds history entries for its one web page, so the button only
 * leads to a lower entry, and the web page stays. Each entry stores its depth. Only a click adds an entry, because
 * browsers skip entries that a page adds without one.
 */

/** How many entries the app adds at most. A browser keeps about fifty for all web pages together. */
const MOST_ENTRIES = 10;

function currentDepth(): number | undefined {
  const state: unknown = history.state;
  const hasDepth = typeof state === 'object' && state !== null && 'depth' in state;
  return hasDepth && typeof state.depth === 'number' ? state.depth : undefined;
}

const storeDepth = (depth: number) => history.replaceState({ ...Object(history.state), depth }, '');

/** Calls `takesPress` at each press of the Back button. If it returns false, the browser leaves the web page. */
export function catchBackButton(takesPress: () => boolean) {
  // This removes the opening link from the address. If it stayed in the lower entry, each press would follow it again.
  takeOpeningLink();
  if (!currentDepth()) {
    storeDepth(0);
    history.pushState({ ...history.state, depth: 1 }, '');
  }
  let place = currentDepth() ?? 1;

  window.addEventListener('popstate', () => {
    const depth = currentDepth();
    const isBack = depth !== undefined && depth < place;
    place = depth ?? place + 1;
    // An entry without a depth is new: the customer has changed the address's fragment.
    if (depth === undefined) return storeDepth(place);
    refreshAddress();
    if (!isBack) return;
    // Go to the lowest entry before leaving: only from there does the browser close a tab that has no earlier page.
    if (!takesPress()) history.go(-depth || -1);
    // At the lowest entry, step forward again: a page that opened without a click has no entry, and its press would
    // leave the web page. Don't step forward at each press, since another press during that step would be lost.
    else if (depth === 0) history.go(1);
  });

  const addEntry = () => {
    if (place < MOST_ENTRIES) history.pushState({ ...history.state, depth: ++place }, '');
  };
  window.addEventListener('click', addEntry, true);
}

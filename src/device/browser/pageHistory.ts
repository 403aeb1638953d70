import { refreshAddress, takeOpeningLink } from './addressBar';

/*
 * The Back button only ever reaches a lower history entry of the app, so the page stays. Each entry knows its depth. A
 * tap adds one: browsers skip entries that a page added without a gesture.
 */

/** A browser keeps some fifty entries of all pages. */
const MOST_ENTRIES = 10;

function currentDepth(): number | undefined {
  const state: unknown = history.state;
  const hasDepth = typeof state === 'object' && state !== null && 'depth' in state;
  return hasDepth && typeof state.depth === 'number' ? state.depth : undefined;
}

const noteDepth = (depth: number) => history.replaceState({ ...Object(history.state), depth }, '');

/** `takesPress` answers false where the page may be left. */
export function catchBackButton(takesPress: () => boolean) {
  // A link that stays in the lower entry would be followed anew at each press.
  takeOpeningLink();
  if (!currentDepth()) {
    noteDepth(0);
    history.pushState({ ...history.state, depth: 1 }, '');
  }
  let place = currentDepth() ?? 1;

  window.addEventListener('popstate', () => {
    const depth = currentDepth();
    const isBack = depth !== undefined && depth < place;
    place = depth ?? place + 1;
    // An entry without a depth is new: somebody has changed the fragment.
    if (depth === undefined) return noteDepth(place);
    refreshAddress();
    if (!isBack) return;
    // Leave by way of the lowest entry: in a tab without an earlier page, the browser closes the tab from there.
    if (!takesPress()) history.go(-depth || -1);
    // Pages that came without a tap have no entry. A press that meets this step would be lost.
    else if (depth === 0) history.go(1);
  });

  const addEntry = () => {
    if (place < MOST_ENTRIES) history.pushState({ ...history.state, depth: ++place }, '');
  };
  window.addEventListener('click', addEntry, true);
}

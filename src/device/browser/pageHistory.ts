import { refreshAddress, takeOpeningLink } from './addressBar';

/*
 * The app stands on a history entry above the one that opened it, so the Back button only reaches that lower entry
 * and the page stays. Each entry knows its depth. After a press the app steps forward again rather than adding an
 * entry: browsers skip entries that a page added without a gesture.
 */

function currentDepth(): number | undefined {
  const state: unknown = history.state;
  const hasDepth = typeof state === 'object' && state !== null && 'depth' in state;
  return hasDepth && typeof state.depth === 'number' ? state.depth : undefined;
}

const noteDepth = (depth: number) => history.replaceState({ ...Object(history.state), depth }, '');

export const leavePage = () => history.go(-(currentDepth() ?? 0) - 1);

/** `takesPress` answers false where the page may be left. */
export function catchBackButton(takesPress: () => boolean) {
  // A link that stays in the lower entry would be followed anew at each press.
  takeOpeningLink();
  if (!currentDepth()) {
    noteDepth(0);
    history.pushState({ ...history.state, depth: 1 }, '');
  }
  let top = currentDepth() ?? 1;

  function returnToTop() {
    const depth = currentDepth();
    if (depth !== undefined && depth < top) history.go(top - depth);
  }

  window.addEventListener('popstate', () => {
    const depth = currentDepth();
    // An entry without a depth is new: somebody has changed the fragment.
    if (depth === undefined) noteDepth(++top);
    else if (depth >= top) {
      top = depth;
      refreshAddress();
    } else if (takesPress()) returnToTop();
    else leavePage();
  });

  // With no page to leave for, or back from one, the app is still below its entry when it is used again.
  window.addEventListener('pointerdown', returnToTop, true);
}

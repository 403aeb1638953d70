import { createListeners } from '../listeners';
import { openDialogs } from './openDialogs';

/**
 * An "opaque" modal is shown, but doesn't draw the app's notices. On iOS, a modal that is leaving still covers the page,
 * and no other one can open.
 */
type ModalState = 'shown' | 'opaque' | 'leaving';

/** The state of each modal, by its id. The last one lies over all others. */
const states = new Map<string, ModalState>();
const listeners = createListeners<[]>();

/** Knows which of the app's modals are on screen. `SystemModal` reports them here. */
export const openModals = {
  areAny: () => states.size > 0,
  top: () => [...states.keys()].findLast(id => states.get(id) !== 'leaving'),
  areNoticesHidden: () => states.get(openModals.top() ?? '') === 'opaque',
  mark(id: string, state: ModalState) {
    states.set(id, state);
    listeners.tellAll();
  },
  remove(id: string) {
    if (states.delete(id)) listeners.tellAll();
  },
  subscribe: listeners.add,
};

/** Whether a modal of the app or a dialog of the system lies over the page. */
export const isPageCovered = () => openModals.areAny() || openDialogs.areAny();

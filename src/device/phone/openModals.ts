import { createListeners } from '../listeners';
import { openDialogs } from './openDialogs';

/** On iOS one that is leaving still covers the page, and no other can open. */
type ModalState = 'shown' | 'leaving';

/** By their ids. The last one lies over all others. */
const states = new Map<string, ModalState>();
const listeners = createListeners<[]>();

/** The app's modals on screen. `SystemModal` keeps this up, for whatever must not lie over them. */
export const openModals = {
  areAny: () => states.size > 0,
  top: () => [...states.keys()].findLast(id => states.get(id) === 'shown'),
  mark(id: string, state: ModalState) {
    states.set(id, state);
    listeners.tellAll();
  },
  remove(id: string) {
    if (states.delete(id)) listeners.tellAll();
  },
  subscribe: listeners.add,
};

/** A question or a notice lies over the page, the system's own among them. */
export const isPageCovered = () => openModals.areAny() || openDialogs.areAny();

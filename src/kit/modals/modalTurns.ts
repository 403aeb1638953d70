import { useCallback, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { platform } from '@/config/platform';
import { createListeners } from '@/device/listeners';
import { openDialogs } from '@/device/phone/openDialogs';

/** For a modal whose dismissal is never reported, because it was hidden before it had come in. */
const LONGEST_EXIT = 700;

/** The modals on screen. iOS refuses, without a word, to present one while another is still on its way out. */
const onScreen = new Map<string, 'shown' | 'leaving'>();
const waiting = new Set<() => void>();
const watchers = createListeners<[]>();

const takeTurns = () => [...waiting].forEach(takeTurn => takeTurn());
openDialogs.subscribe(takeTurns);

function mark(id: string, state: 'shown' | 'leaving') {
  onScreen.set(id, state);
  watchers.tellAll();
}

function release(id: string) {
  if (!onScreen.delete(id)) return;
  takeTurns();
  watchers.tellAll();
}

/** The id of the modal that lies over all others, if any is open. */
export const topModal = () => [...onScreen.keys()].findLast(id => onScreen.get(id) === 'shown');

/** A question or a notice lies over the page, the system's own among them. */
export const isPageCovered = () => topModal() !== undefined || openDialogs.areAny();

export const useTopModal = () => useSyncExternalStore(watchers.add, topModal);

interface TurnRequest {
  visible: boolean;
  /** Also waits for the system's dialogs and for modals that are still open, other than the ones that it stands in. */
  waitsForOthers: boolean;
  enclosing: readonly string[];
}

/** Holds a modal back until the one before it has gone. */
export function useModalTurn({ visible, waitsForOthers, enclosing }: TurnRequest) {
  const id = useId();
  const [hasTurn, setHasTurn] = useState(false);
  if (hasTurn && !visible) setHasTurn(false);

  // A layout effect, so that a modal that opens in the same draw finds this one already leaving.
  useLayoutEffect(() => {
    if (!visible) return;
    return () => {
      if (platform.os !== 'ios' || platform.isBrowser || !onScreen.has(id)) return release(id);
      mark(id, 'leaving');
      setTimeout(() => onScreen.get(id) === 'leaving' && release(id), LONGEST_EXIT);
    };
  }, [id, visible]);

  // One too: where a page goes with two modals, the one that waits must not take the turn of the other.
  useLayoutEffect(() => {
    if (!visible || hasTurn) return;
    const isInTheWay = ([other, state]: [string, string]) =>
      state === 'leaving' || (waitsForOthers && other !== id && !enclosing.includes(other));
    const takeTurn = () => {
      if ((waitsForOthers && openDialogs.areAny()) || [...onScreen].some(isInTheWay)) return;
      waiting.delete(takeTurn);
      mark(id, 'shown');
      setHasTurn(true);
    };
    waiting.add(takeTurn);
    takeTurn();
    return () => void waiting.delete(takeTurn);
  }, [id, visible, hasTurn, waitsForOthers, enclosing]);

  const onDismiss = useCallback(() => onScreen.get(id) === 'leaving' && release(id), [id]);

  return { id, isShown: visible && hasTurn, onDismiss };
}

import { useCallback, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';

import { platform } from '@/config/platform';
import { openDialogs } from '@/device/phone/openDialogs';
import { openModals } from '@/services/openModals';

/** For a modal whose dismissal is never reported, because it was hidden before it had come in. */
const LONGEST_EXIT = 700;

/** iOS refuses, without a word, to present a modal while another is still on its way out. */
const waiting = new Set<() => void>();

const takeTurns = () => [...waiting].forEach(takeTurn => takeTurn());
openDialogs.subscribe(takeTurns);

function release(id: string) {
  openModals.remove(id);
  takeTurns();
}

export const useTopModal = () => useSyncExternalStore(openModals.subscribe, openModals.top);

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
      if (platform.os !== 'ios' || platform.isBrowser || !openModals.stateOf(id)) return release(id);
      openModals.mark(id, 'leaving');
      setTimeout(() => openModals.stateOf(id) === 'leaving' && release(id), LONGEST_EXIT);
    };
  }, [id, visible]);

  // One too: where a page goes with two modals, the one that waits must not take the turn of the other.
  useLayoutEffect(() => {
    if (!visible || hasTurn) return;
    const isInTheWay = ([other, state]: [string, string]) =>
      state === 'leaving' || (waitsForOthers && other !== id && !enclosing.includes(other));
    const takeTurn = () => {
      if ((waitsForOthers && openDialogs.areAny()) || openModals.all().some(isInTheWay)) return;
      waiting.delete(takeTurn);
      openModals.mark(id, 'shown');
      setHasTurn(true);
    };
    waiting.add(takeTurn);
    takeTurn();
    return () => void waiting.delete(takeTurn);
  }, [id, visible, hasTurn, waitsForOthers, enclosing]);

  const onDismiss = useCallback(() => openModals.stateOf(id) === 'leaving' && release(id), [id]);

  return { id, isShown: visible && hasTurn, onDismiss };
}

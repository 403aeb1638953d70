import { useEffect, useEffectEvent, useId, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Modal, StyleSheet, View, type ModalProps } from 'react-native';

import { platform } from '@/config/platform';

import { createListeners } from '../listeners';
import { openDialogs } from './openDialogs';
import { isPageCovered, openModals } from './openModals';

/**
 * An iPhone refuses, without a word, to present a modal beside another one, and never tries again. It takes back only a
 * modal that has fully come in and has nothing over it; any other stays, unseen, and takes every touch. So there
 * `ModalHost` draws them at the app's root, one at a time, and each outlives its page until it can be closed.
 */
interface HostedModal {
  id: string;
  /** Tells this opening from the next one of the same modal. */
  opening: number;
  isWanted: boolean;
  props: ModalProps;
}

let hosted: HostedModal | undefined;
let openings = 0;
const hostListeners = createListeners<[]>();

function host(modal: HostedModal | undefined) {
  hosted = modal;
  hostListeners.tellAll();
}

function draw(id: string, props: ModalProps) {
  host({ id, props, isWanted: true, opening: hosted?.id === id ? hosted.opening : ++openings });
}

function leave(id: string) {
  if (hosted?.id !== id) return openModals.remove(id);
  openModals.mark(id, 'leaving');
  host({ ...hosted, isWanted: false });
}

export const useTopModal = () => useSyncExternalStore(openModals.subscribe, openModals.top);

const waiting = new Set<() => void>();
const takeTurns = () => [...waiting].forEach(takeTurn => takeTurn());
openDialogs.subscribe(takeTurns);
openModals.subscribe(takeTurns);

interface SystemModalProps extends ModalProps {
  /** Its name in `openModals`. */
  id?: string;
  /** Opens only when no other modal and no dialog of the system is open. On an iPhone every modal waits for the others. */
  waitsForOthers?: boolean;
}

/** The toolkit's modal, for all that the app opens over its pages. None may stand in another. */
export function SystemModal({ id: givenId, visible = true, waitsForOthers = false, ...props }: SystemModalProps) {
  const ownId = useId();
  const id = givenId ?? ownId;
  const [hasTurn, setHasTurn] = useState(false);
  if (hasTurn && !visible) setHasTurn(false);
  const isShown = visible && hasTurn;

  // A layout effect, so that a modal that opens in the same draw finds this one already leaving.
  useLayoutEffect(() => {
    if (visible) return () => leave(id);
  }, [id, visible]);

  // One too: where a page goes with two modals, the one that waits must not take the turn of the other.
  useLayoutEffect(() => {
    if (!visible || hasTurn) return;
    const takeTurn = () => {
      if ((waitsForOthers || platform.isIPhone) && isPageCovered()) return;
      waiting.delete(takeTurn);
      openModals.mark(id, 'shown');
      setHasTurn(true);
    };
    waiting.add(takeTurn);
    takeTurn();
    return () => void waiting.delete(takeTurn);
  }, [id, visible, hasTurn, waitsForOthers]);

  useLayoutEffect(() => {
    if (isShown && platform.isIPhone) draw(id, props);
  });

  // Browsers stack modals in the order in which they were mounted, not shown.
  if (platform.isIPhone || (platform.isBrowser && !isShown)) return null;
  return <Modal visible={isShown} {...props} />;
}

/** In milliseconds. An iPhone that hasn't told by then that a modal has come or gone never will. */
const PATIENCE = 2000;

function PresentedModal({ id, opening, isWanted, props }: HostedModal) {
  const [hasComeIn, setHasComeIn] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const isCovered = useSyncExternalStore(openDialogs.subscribe, openDialogs.areAnyOverModals);
  const [isLeaving, setLeaving] = useState(false);
  if (!isLeaving && hasComeIn && !isWanted && !isCovered) setLeaving(true);

  // The next modal may come once this one has gone.
  useLayoutEffect(
    () => () => {
      if (hosted?.opening === opening) hosted = undefined;
      openModals.remove(id);
    },
    [id, opening],
  );

  function remove() {
    host(undefined);
    props.onDismiss?.();
  }

  // What is in its way may be a page that the app doesn't know of, such as a message of the push service.
  const onSilence = useEffectEvent(() => (isWanted ? setAttempt(attempt + 1) : remove()));
  const isSettled = hasComeIn && !isLeaving;
  useEffect(() => {
    if (isSettled) return;
    const timer = setTimeout(() => onSilence(), PATIENCE);
    return () => clearTimeout(timer);
  }, [isSettled, isLeaving, attempt]);

  return (
    <Modal
      key={attempt}
      {...props}
      visible={!isLeaving}
      onShow={event => {
        setHasComeIn(true);
        props.onShow?.(event);
      }}
      onDismiss={remove}
    >
      {/* A second tap on a fading dialog would confirm twice. */}
      <View style={[styles.fill, !isWanted && styles.deaf]}>{props.children}</View>
    </Modal>
  );
}

/** Draws an iPhone's modals. It stands once in the root component. */
export function ModalHost() {
  const modal = useSyncExternalStore(hostListeners.add, () => hosted);
  return modal && <PresentedModal key={modal.opening} {...modal} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, deaf: { pointerEvents: 'none' } });

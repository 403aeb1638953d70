import {
  Component,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type PropsWithChildren,
} from 'react';
import { Modal, StyleSheet, View, type ModalProps } from 'react-native';

import { platform } from '@/config/platform';

import { createListeners } from '../listeners';
import { openDialogs } from './openDialogs';
import { isPageCovered, openModals } from './openModals';

/**
 * An iPhone silently refuses to present a modal while another one is open, and doesn't try again later. It can close
 * only a modal that has fully appeared and has nothing over it; any other stays, invisible, and takes every touch. So
 * on an iPhone `ModalHost` draws the modals at the app's root, one at a time, and keeps each until it can be closed,
 * even if its page is gone.
 */
interface HostedModal {
  id: string;
  /** A new number for each opening, since the same modal may open again. */
  opening: number;
  isWanted: boolean;
  props: ModalProps;
  /** Passes an error of the modal's content to its page. */
  onError: (error: unknown) => void;
}

let hosted: HostedModal | undefined;
let openings = 0;
const hostListeners = createListeners<[]>();

function host(modal: HostedModal | undefined) {
  hosted = modal;
  hostListeners.tellAll();
}

function draw(modal: Pick<HostedModal, 'id' | 'props' | 'onError'>) {
  host({ ...modal, isWanted: true, opening: hosted?.id === modal.id ? hosted.opening : ++openings });
}

function leave(id: string) {
  if (hosted?.id !== id) return openModals.remove(id);
  openModals.mark(id, 'leaving');
  host({ ...hosted, isWanted: false });
}

export const useTopModal = () => useSyncExternalStore(openModals.subscribe, openModals.top);

/** The modals that wait for others. Whenever a modal or dialog opens or closes, each checks whether it may open. */
const waiting = new Set<() => void>();
const takeTurns = () => [...waiting].forEach(takeTurn => takeTurn());
openDialogs.subscribe(takeTurns);
openModals.subscribe(takeTurns);

interface SystemModalProps extends ModalProps {
  /** The modal's id in `openModals`, for a modal that draws the app's notices. They wait until any other has closed. */
  id?: string;
  /** True if the modal must wait until no other modal and no system dialog is open. On an iPhone every modal does. */
  waitsForOthers?: boolean;
}

/** React Native's modal, for everything that the app opens over its pages. Never put one inside another. */
export function SystemModal({ id: givenId, visible = true, waitsForOthers = false, ...props }: SystemModalProps) {
  const ownId = useId();
  const id = givenId ?? ownId;
  const [hasTurn, setHasTurn] = useState(false);
  if (hasTurn && !visible) setHasTurn(false);
  const isShown = visible && hasTurn;

  const [failure, setFailure] = useState<{ error: unknown }>();
  // Thrown here, it reaches the page's error boundary. `ModalHost` is outside every page.
  if (failure) throw failure.error;

  // A layout effect, so that this modal is already marked as leaving when another one opens in the same render.
  useLayoutEffect(() => {
    if (visible) return () => leave(id);
  }, [id, visible]);

  // Also a layout effect. Otherwise, when a page with two modals goes, the waiting one would take the other's turn.
  useLayoutEffect(() => {
    if (!visible || hasTurn) return;
    const takeTurn = () => {
      if ((waitsForOthers || platform.isIPhone) && isPageCovered()) return;
      waiting.delete(takeTurn);
      openModals.mark(id, givenId ? 'shown' : 'opaque');
      setHasTurn(true);
    };
    waiting.add(takeTurn);
    takeTurn();
    return () => void waiting.delete(takeTurn);
  }, [id, givenId, visible, hasTurn, waitsForOthers]);

  useLayoutEffect(() => {
    if (isShown && platform.isIPhone) draw({ id, props, onError: error => setFailure({ error }) });
  });

  // Browsers stack modals in the order in which they were mounted, so mount each only when it is shown.
  if (platform.isIPhone || (platform.isBrowser && !isShown)) return null;
  return <Modal visible={isShown} {...props} />;
}

class ErrorBoundary extends Component<PropsWithChildren<Pick<HostedModal, 'onError'>>, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  override render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

/** How long to wait for an iPhone's report that it presents a modal or has closed one, in milliseconds. */
const PATIENCE = 2000;

function PresentedModal({ id, opening, isWanted, props, onError }: HostedModal) {
  const [isAccepted, setAccepted] = useState(false);
  const [hasAppeared, setHasAppeared] = useState(false);
  const [attempt, setAttempt] = useState(1);
  const isCovered = useSyncExternalStore(openDialogs.subscribe, openDialogs.areAnyOverModals);
  const [isLeaving, setLeaving] = useState(false);
  if (!isLeaving && hasAppeared && !isWanted && !isCovered) setLeaving(true);

  // The next modal may open once this one is gone.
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

  // Called when the iPhone hasn't reported in time. A modal that is still wanted is presented again: something that the
  // app doesn't know of, such as a message of the push service, may have been in its way.
  const onNoReport = useEffectEvent(() => (isWanted ? setAttempt(attempt + 1) : remove()));
  const isSettled = (isAccepted || hasAppeared) && !isLeaving;
  useEffect(() => {
    if (isSettled) return;
    const timer = setTimeout(() => onNoReport(), PATIENCE);
    return () => clearTimeout(timer);
  }, [isSettled, isLeaving, attempt]);

  return (
    <Modal
      key={attempt}
      {...props}
      visible={!isLeaving}
      // The iPhone lays the modal out as soon as it has accepted it. On a busy phone `onShow` may come seconds later, and
      // a modal that is removed before that stays, invisible, and takes every touch.
      onOrientationChange={() => setAccepted(true)}
      onShow={event => {
        setHasAppeared(true);
        props.onShow?.(event);
      }}
      onDismiss={remove}
    >
      {/* While a dialog fades out, it ignores presses. Otherwise a second tap would confirm twice. */}
      <View style={[styles.fill, !isWanted && styles.ignorePresses]}>
        <ErrorBoundary onError={onError}>{props.children}</ErrorBoundary>
      </View>
    </Modal>
  );
}

/** Draws the modals of an iPhone. The root component has it once. */
export function ModalHost() {
  const modal = useSyncExternalStore(hostListeners.add, () => hosted);
  return modal && <PresentedModal key={modal.opening} {...modal} />;
}

const styles = StyleSheet.create({ fill: { flex: 1 }, ignorePresses: { pointerEvents: 'none' } });

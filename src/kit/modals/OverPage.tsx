import {
  Fragment,
  useEffect,
  useId,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type PropsWithChildren,
  type ReactNode,
  type RefObject,
} from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useAfterimage } from '@/device/browser/afterimage';
import { createListeners } from '@/device/listeners';
import { useTopModal } from '@/device/phone/SystemModal';

import { useArrival, useIsPresent } from './presence';

/** What lies over the page now, for the modals. */
let drawings: readonly (readonly [id: string, drawing: ReactNode])[] = [];
const listeners = createListeners<[]>();

function draw(id: string, drawing?: ReactNode) {
  drawings = drawings.filter(([other]) => other !== id);
  if (drawing) drawings = [...drawings, [id, drawing]];
  listeners.tellAll();
}

type OverPageProps = PropsWithChildren<{ visible: boolean; style: StyleProp<ViewStyle> }>;

function Floating({ visible, hasArrived, style, children }: OverPageProps & { hasArrived: RefObject<boolean> }) {
  const opacity = useArrival(visible, { hasArrived: hasArrived.current });
  useEffect(() => void (hasArrived.current = true), [hasArrived]);

  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });
  return (
    <Animated.View ref={useAfterimage()} style={[styles.floating, style, { opacity, transform: [{ translateY }] }]}>
      {children}
    </Animated.View>
  );
}

function Placed(props: OverPageProps) {
  const id = useId();
  // Where it goes over to a modal, or back to the page, it stands still.
  const hasArrived = useRef(false);
  const drawing = <Floating {...props} hasArrived={hasArrived} />;
  useLayoutEffect(() => {
    draw(id, drawing);
    return () => draw(id);
  });
  return useTopModal() === undefined && drawing;
}

/**
 * Draws its children over the page, and over a modal that covers it. They take neither the focus nor a touch beside
 * them.
 */
export function OverPage({ visible, style, children }: OverPageProps) {
  const isPresent = useIsPresent(visible);
  // Its owner often clears the texts as it closes.
  const [content, setContent] = useState(children);
  if (visible && content !== children) setContent(children);

  return (
    isPresent && (
      <Placed visible={visible} style={style}>
        {content}
      </Placed>
    )
  );
}

/** Nothing outside a modal can lie over it, so the topmost one draws what lies over the page. */
export function OverModal({ modalId }: { modalId: string }) {
  const all = useSyncExternalStore(listeners.add, () => drawings);
  const isTopmost = useTopModal() === modalId;
  return isTopmost && all.map(([id, drawing]) => <Fragment key={id}>{drawing}</Fragment>);
}

const styles = StyleSheet.create({ floating: { position: 'absolute', pointerEvents: 'box-none' } });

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

/** The content of every open `OverPage`, which an open modal has to draw. */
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
  // Keeps the content from fading in again when it moves from the page into a modal, or back.
  const hasArrived = useRef(false);
  const drawing = <Floating {...props} hasArrived={hasArrived} />;
  useLayoutEffect(() => {
    draw(id, drawing);
    return () => draw(id);
  });
  return useTopModal() === undefined && drawing;
}

/**
 * Draws its children over the page, and over a modal that covers the page. They don't take the focus, and touches
 * beside them reach the page.
 */
export function OverPage({ visible, style, children }: OverPageProps) {
  const isPresent = useIsPresent(visible);
  // Keeps the last content while it fades out, as the caller often clears the texts at once.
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

/** Draws the open `OverPage`s inside the topmost modal, as nothing outside a modal can lie over it. */
export function OverModal({ modalId }: { modalId: string }) {
  const all = useSyncExternalStore(listeners.add, () => drawings);
  const isTopmost = useTopModal() === modalId;
  return isTopmost && all.map(([id, drawing]) => <Fragment key={id}>{drawing}</Fragment>);
}

const styles = StyleSheet.create({ floating: { position: 'absolute', pointerEvents: 'box-none' } });

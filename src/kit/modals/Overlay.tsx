import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useId, type PropsWithChildren } from 'react';
import { AccessibilityInfo, KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { sinks, useAfterimage } from '@/device/browser/afterimage';
import { SystemModal } from '@/device/phone/SystemModal';
import { useIsPageInFront } from '@/services/navigation';

import { cutOff } from '../layout/cutOff';
import { Entrance } from '../layout/Entrance';
import { useFrame } from '../theme/frame';
import { useReducedMotion } from '../theme/motion';
import { OverModal } from './OverPage';

interface OverlayProps {
  visible?: boolean;
  /** The name under which a screen reader presents it. */
  label?: string;
  /** The back request: Android's back key; in a browser, Escape and the Back button. */
  onRequestClose?: () => void;
  /** It has left the screen. Only iOS says so. */
  onDismissed?: () => void;
  slides?: boolean;
  /** Its content comes and goes by an animation of its own. A second one would only keep the next dialog waiting. */
  isAnimated?: boolean;
  /** A notice asks nothing, so its label is read out, and it stays whichever page comes to the front. */
  isNotice?: boolean;
  waitsForOthers?: boolean;
}

const SLIDE_IN_BROWSER = 64;

function BrowserFade({ slides, children }: PropsWithChildren<{ slides?: boolean }>) {
  return (
    <View ref={useAfterimage()} {...(slides && sinks)} style={styles.fill}>
      <Entrance offset={slides ? SLIDE_IN_BROWSER : 0} style={styles.fill}>
        {children}
      </Entrance>
    </View>
  );
}

/** The system's modal under every dialog of the kit: one at a time, with its page, and inside the app's frame. */
export function Overlay(props: PropsWithChildren<OverlayProps>) {
  const { label, onRequestClose, slides, isAnimated, isNotice, waitsForOthers, children } = props;
  const id = useId();
  // A link or a push message may open another page over the one that the modal belongs to.
  const isPageInFront = useIsPageInFront();
  const { width } = useFrame();
  const rests = useReducedMotion();
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);

  const framed = (
    <View style={[styles.frame, { width }]}>
      {/* An iPhone draws the modal outside its page. */}
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
      </NavigationContext>
      <OverModal modalId={id} />
    </View>
  );
  return (
    <SystemModal
      id={id}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={Boolean(props.visible) && (isPageInFront || Boolean(isNotice))}
      waitsForOthers={waitsForOthers}
      aria-label={label}
      // The toolkit's own animation would leave a browser's modal deaf to the keyboard until it ends.
      animationType={rests || isAnimated || platform.isBrowser ? 'none' : slides ? 'slide' : 'fade'}
      onShow={() => isNotice && label && AccessibilityInfo.announceForAccessibility(label)}
      onDismiss={props.onDismissed}
      onRequestClose={() => onRequestClose?.()}
    >
      {platform.isBrowser ? (
        <BrowserFade slides={slides}>{framed}</BrowserFade>
      ) : (
        <KeyboardAvoidingView behavior="padding" style={styles.fill}>
          {framed}
        </KeyboardAvoidingView>
      )}
    </SystemModal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  frame: { ...cutOff, flex: 1, alignSelf: 'center' },
});

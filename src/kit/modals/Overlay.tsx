import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useId, type PropsWithChildren } from 'react';
import { AccessibilityInfo, KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { platform } from '@/config/platform';
import { slidesDown, useAfterimage } from '@/device/browser/afterimage';
import { SystemModal } from '@/device/phone/SystemModal';
import { useIsPageInFront } from '@/services/navigation';

import { cutOff } from '../layout/cutOff';
import { Entrance } from '../layout/Entrance';
import { useFrame } from '../theme/frame';
import { useReducedMotion } from '../theme/motion';
import { BelowToast } from './BelowToast';
import { OverModal } from './OverPage';

interface OverlayProps {
  visible?: boolean;
  /** The dialog's name for screen readers. */
  label?: string;
  /** Called by Android's back key, and in a browser by Escape and the Back button. */
  onRequestClose?: () => void;
  /** Called after the dialog has left the screen. Only iOS reports that. */
  onDismissed?: () => void;
  slides?: boolean;
  /** The content has its own animation. The system's animation would only make the next dialog wait longer. */
  isAnimated?: boolean;
  /** For a notice that asks nothing. Screen readers say its label, and it stays when another page opens. */
  isNotice?: boolean;
  waitsForOthers?: boolean;
}

const SLIDE_IN_BROWSER = 64;

function BrowserFade({ slides, children }: PropsWithChildren<{ slides?: boolean }>) {
  return (
    <View ref={useAfterimage()} {...(slides && slidesDown)} style={styles.fill}>
      <Entrance offset={slides ? SLIDE_IN_BROWSER : 0} style={styles.fill}>
        {children}
      </Entrance>
    </View>
  );
}

/** The system's modal, on which every dialog of the kit is built. It hides while another page covers its own. */
export function Overlay(props: PropsWithChildren<OverlayProps>) {
  const { label, onRequestClose, slides, isAnimated, isNotice, waitsForOthers, children } = props;
  const id = useId();
  // A link or a push message may open another page over the modal's own.
  const isPageInFront = useIsPageInFront();
  const { width } = useFrame();
  const rests = useReducedMotion();
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);

  const framed = (
    <View style={[styles.frame, { width }]}>
      {/* iOS draws the modal outside its page, so its content needs the page's navigation from here. */}
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <BelowToast>{children}</BelowToast>
        </NavigationRouteContext>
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
      // In a browser, React Native's own animation would make the modal ignore the keyboard until it ends.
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

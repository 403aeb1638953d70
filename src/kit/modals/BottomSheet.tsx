import { useEffect, useState, type PropsWithChildren } from 'react';
import { Animated, Easing, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';

import { Icon } from '../icons/Icon';
import { SIZE } from '../sizes';
import { useFrame } from '../theme/frame';
import { useNativeDriver, useReducedMotion } from '../theme/motion';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';
import { Overlay } from './Overlay';

interface BottomSheetProps {
  visible: boolean;
  /** Its name for screen readers. */
  label: string;
  /** The cross, a tap above the sheet and the back request. */
  onDismiss: () => void;
}

const SLIDE_IN = 250;
const SLIDE_OUT = 200;

function Sheet({ visible, onDismiss, children }: PropsWithChildren<BottomSheetProps>) {
  const { dark, colors } = useThemeColors();
  const { height } = useFrame();
  const rests = useReducedMotion();
  const [progress] = useState(() => new Animated.Value(0));

  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: visible ? 1 : 0,
      duration: rests ? 0 : visible ? SLIDE_IN : SLIDE_OUT,
      easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [visible, rests, progress]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const backgroundColor = dark ? colors.backgroundLight : colors.card;
  return (
    <View style={[styles.frame, !visible && styles.leaving]}>
      <Animated.View style={[styles.dimmed, { opacity: progress }]}>
        <TapArea testID="backdrop" onPress={onDismiss} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View style={[styles.sheet, { backgroundColor, transform: [{ translateY }] }]}>
        <View style={styles.handle} />
        <View style={styles.cross}>
          <Icon name="cross" size={20} color={colors.textGray} label={t('cancel')} onPress={onDismiss} />
        </View>
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <SafeAreaView edges={['bottom']} />
      </Animated.View>
    </View>
  );
}

/** Slides up from the lower edge, once no other dialog is open. */
export function BottomSheet(props: PropsWithChildren<BottomSheetProps>) {
  const { visible, label, onDismiss } = props;
  const [isMounted, setIsMounted] = useState(visible);
  if (visible && !isMounted) setIsMounted(true);

  // Not at the slide's end: a sheet that is still waiting for its turn has no slide.
  useEffect(() => {
    if (visible) return;
    const timer = setTimeout(() => setIsMounted(false), SLIDE_OUT);
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    <Overlay visible={isMounted} label={label} onRequestClose={visible ? onDismiss : undefined} waitsForOthers>
      <Sheet {...props} />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: 56 },
  leaving: { pointerEvents: 'none' },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: {
    width: '100%',
    maxWidth: 480,
    flexShrink: 1,
    paddingTop: 10,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
  },
  handle: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2, backgroundColor: currentTheme.inactive },
  cross: { position: 'absolute', top: 20, end: 20, zIndex: 1 },
  content: { gap: 12, paddingTop: 20, paddingBottom: 12, paddingHorizontal: SIZE(24) },
});

import { use, type PropsWithChildren } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { platform } from '@/config/platform';
import { currentTheme } from '@/config/themes';
import { slidesDown } from '@/device/browser/afterimage';
import { t } from '@/i18n';

import { Icon } from '../icons/Icon';
import { SIZE } from '../sizes';
import { useFrame } from '../theme/frame';
import { useThemeColors } from '../theme/ThemeColors';
import { TapArea } from './Backdrop';
import { Overlay } from './Overlay';
import { useArrival, useIsPresent } from './presence';
import { useDragDown } from './useDragDown';

interface BottomSheetProps {
  visible: boolean;
  /** The sheet's name for screen readers. */
  label: string;
  /** Called by the cross, a tap above the sheet, a drag down by its handle, and the back key. */
  onDismiss: () => void;
  /** Called after the sheet has left the screen. Only iOS reports that. */
  onGone?: () => void;
  /** For content that has its own button to close the sheet. */
  hideCross?: boolean;
}

/** In points. In a window below this height the sheet may reach further up, or a calendar would hide its buttons. */
const LOW_WINDOW = 600;

function Sheet({ visible, onDismiss, hideCross, children }: PropsWithChildren<BottomSheetProps>) {
  const { dark, colors } = useThemeColors();
  const { height } = useFrame();
  const paddingBottom = use(SafeAreaInsetsContext)?.bottom;
  const progress = useArrival(visible);
  const { dragged, gripProps } = useDragDown(visible, onDismiss);

  const translateY = Animated.add(progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }), dragged);
  const backgroundColor = dark ? colors.backgroundLight : colors.card;
  return (
    <View style={[styles.frame, height < LOW_WINDOW && styles.lowFrame, !visible && styles.leaving]}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.backdrop, opacity: progress }]}>
        <TapArea testID="backdrop" onPress={onDismiss} style={StyleSheet.absoluteFill} />
      </Animated.View>
      <Animated.View
        {...slidesDown}
        style={[styles.sheet, { backgroundColor, paddingBottom, transform: [{ translateY }] }]}
      >
        <View style={styles.handle} />
        <View testID="sheet-grip" {...gripProps} style={[styles.grip, platform.isBrowser && browserGrip]} />
        {!hideCross && (
          <View style={styles.cross}>
            <Icon name="cross" size={20} color={colors.textGray} label={t('cancel')} onPress={onDismiss} />
          </View>
        )}
        <ScrollView bounces={false} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      </Animated.View>
    </View>
  );
}

/** A dialog that slides up from the lower edge. It waits until no other dialog is open. */
export function BottomSheet(props: PropsWithChildren<BottomSheetProps>) {
  const { visible, label, onDismiss, onGone } = props;
  return (
    <Overlay
      visible={useIsPresent(visible)}
      label={label}
      onRequestClose={visible ? onDismiss : undefined}
      onDismissed={onGone}
      isAnimated
      waitsForOthers
    >
      <Sheet {...props} />
    </Overlay>
  );
}

// Without these styles, a drag would scroll or select text in a browser. React Native's types don't know them.
const browserGrip: object = { touchAction: 'none', userSelect: 'none', cursor: 'grab' };

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', paddingTop: 56 },
  lowFrame: { paddingTop: 24 },
  leaving: { pointerEvents: 'none' },
  sheet: {
    width: '100%',
    maxWidth: 480,
    flexShrink: 1,
    paddingTop: 10,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
  },
  handle: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2, backgroundColor: currentTheme.inactive },
  // The area for the drag also covers the content's upper margin and a part of its title.
  grip: { position: 'absolute', top: 0, start: 0, end: 0, height: 48, zIndex: 1 },
  cross: { position: 'absolute', top: 20, end: 20, zIndex: 1 },
  content: { gap: 12, paddingTop: 20, paddingBottom: 16, paddingHorizontal: SIZE(24) },
});

import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useThemeColors } from '../theme/ThemeColors';
import { Backdrop } from './Backdrop';
import { CARD_RADIUS } from './DialogCard';
import { Overlay } from './Overlay';

interface ModalProps {
  visible?: boolean;
  /** The modal's name for screen readers: pass its title. */
  label?: string;
  /** Called by Android's back key, and in a browser by Escape and the Back button. */
  requestClose?: () => void;
  /** Called for a tap on the dimmed area. */
  onPress?: () => void;
  /** The card takes all the room inside the margins. */
  fullScreen?: boolean;
  /** Lets the content scroll. Only together with `fullScreen`. */
  scrollable?: boolean;
  stickyHeaderIndices?: number[];
  backgroundStyle?: StyleProp<ViewStyle>;
  /** The style of the scrolled content. */
  style?: StyleProp<ViewStyle>;
}

/** A card with any content on the dimmed screen. */
export function Modal(props: PropsWithChildren<ModalProps>) {
  const { visible, label, requestClose, onPress, fullScreen, scrollable, backgroundStyle, children } = props;
  const { colors } = useThemeColors();
  const card = [styles.card, { backgroundColor: colors.card }];

  return (
    <Overlay visible={visible} label={label} onRequestClose={requestClose}>
      <Backdrop onPress={onPress} style={[styles.backdrop, backgroundStyle]}>
        {fullScreen && scrollable ? (
          <ScrollView
            bounces={false}
            stickyHeaderIndices={props.stickyHeaderIndices}
            style={[card, styles.full]}
            contentContainerStyle={[styles.padded, props.style]}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[card, fullScreen && [styles.full, styles.padded]]}>{children}</View>
        )}
      </Backdrop>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { alignItems: 'stretch', paddingVertical: 60 },
  card: { flexShrink: 1, borderRadius: CARD_RADIUS },
  full: { flex: 1 },
  padded: { paddingHorizontal: 12, paddingVertical: 25 },
});

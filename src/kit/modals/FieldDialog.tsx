import { useState, type PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GlyphName } from '../icons/Icon';
import { ErrorText } from '../text/ErrorText';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { alarmColor, readableOn } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { Backdrop } from './Backdrop';
import { DialogButtons } from './DialogButtons';
import { DialogCard, DialogEmblem, dialogStyles, DialogTitle } from './DialogCard';
import { Overlay } from './Overlay';

interface FieldDialogProps {
  visible: boolean;
  glyph: GlyphName;
  title: string;
  text: string;
  /** What is wrong with the field's value. */
  message?: string;
  confirmText: string;
  disabled: boolean;
  isDestructive?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** Below this height, as above a small phone's keyboard, the emblem and the margins give their room to the rest. */
const ROOMY = 480;

/** A dialog that asks for one value. Its child is the field, without a message of its own. */
export function FieldDialog(props: PropsWithChildren<FieldDialogProps>) {
  const { visible, glyph, title, text, message, children, ...buttons } = props;
  const { dark, colors } = useThemeColors();
  const [isTight, setTight] = useState(false);
  return (
    <Overlay visible={visible} label={title} onRequestClose={buttons.onCancel}>
      <View onLayout={({ nativeEvent }) => setTight(nativeEvent.layout.height < ROOMY)} style={CommonStyles.flex}>
        <Backdrop style={[styles.backdrop, isTight && styles.tight]}>
          <DialogCard maxWidth={420}>
            {!isTight && <DialogEmblem name={glyph} size={26} />}
            <DialogTitle>{title}</DialogTitle>
            <VelmoraText gray style={dialogStyles.text}>
              {text}
            </VelmoraText>
            {children}
            <View style={styles.message}>
              <ErrorText
                text={message}
                size={12}
                color={readableOn(colors.card, alarmColor(dark))}
                textAlign="center"
              />
            </View>
            <DialogButtons {...buttons} style={styles.buttons} />
          </DialogCard>
        </Backdrop>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: { paddingHorizontal: 20 },
  tight: { paddingVertical: 8 },
  // Two lines, so that the buttons stay where they are when a message comes.
  message: { minHeight: 36 },
  buttons: { marginTop: 0 },
});

import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { t } from '@/i18n';

import { FullButton } from '../buttons/FullButton';
import { RtlView } from '../rtl/RtlView';
import { dialogStyles } from './DialogCard';

interface DialogButtonsProps {
  confirmText: string;
  cancelText?: string;
  onConfirm?: () => void;
  onCancel?: () => void;
  hideCancelButton?: boolean;
  /** Disables only the confirm button. `isLoading` shows a spinner in that button. */
  disabled?: boolean;
  isLoading?: boolean;
  /** For an action that can't be undone: the confirm button has a warning colour. */
  isDestructive?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** In letters: the longest label that fits half a dialog on the narrowest phone. */
const LONGEST_HALF_LABEL = 9;

/** The two answers at the foot of a dialog. */
export function DialogButtons(props: DialogButtonsProps) {
  const { confirmText, cancelText = t('cancel'), hideCancelButton, disabled, isDestructive } = props;
  const look = { small: true, uppercase: true, style: styles.button };
  const isEven = Math.max(confirmText.length, cancelText.length) <= LONGEST_HALF_LABEL;
  const share = isEven ? styles.half : styles.byLabel;
  return (
    <RtlView style={[dialogStyles.buttons, styles.row, props.style]}>
      {!hideCancelButton && (
        <FullButton {...look} secondaryButtonColors text={cancelText} onPress={props.onCancel} marginStyle={share} />
      )}
      <FullButton
        {...look}
        yellowButtonColors={!disabled && !isDestructive}
        destructiveColors={!disabled && isDestructive}
        inactiveColors={disabled}
        disabled={disabled}
        isLoading={props.isLoading}
        text={confirmText}
        onPress={props.onConfirm}
        marginStyle={hideCancelButton ? dialogStyles.loneButton : share}
      />
    </RtlView>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center' },
  half: { flex: 1 },
  // A long label gets more room than a short one.
  byLabel: { flexGrow: 1, flexShrink: 1, minWidth: '34%' },
  button: { height: 40 },
});

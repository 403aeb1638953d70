import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';

import { Button } from '../buttons/Button';
import { SecondaryFullButton } from '../buttons/SecondaryFullButton';
import { Icon, type GlyphName } from '../icons/Icon';
import { RtlView } from '../rtl/RtlView';
import { VelmoraText } from '../text/VelmoraText';
import { CommonStyles } from '../theme/CommonStyles';
import { alarmColor } from '../theme/readable';
import { useThemeColors } from '../theme/ThemeColors';
import { BottomSheet } from './BottomSheet';
import { DialogTitle } from './DialogCard';
import { useAfterExit } from './useAfterExit';

export interface SheetAction {
  label: string;
  glyph?: GlyphName;
  isDestructive?: boolean;
  /** If it is set, even to false, the actions are choices, and the selected one has a tick. */
  isSelected?: boolean;
  /** Without it the action is disabled. */
  onPress?: () => void;
}

interface ActionSheetProps {
  visible: boolean;
  title: string;
  actions: readonly SheetAction[];
  /** Called whenever the sheet should close, even after a press on an action. */
  onClose: () => void;
}

function Row({ label, glyph, isDestructive, isSelected, onPress }: SheetAction) {
  const { dark, colors } = useThemeColors();
  const color = isDestructive ? alarmColor(dark) : colors.textGray;
  return (
    <Button
      role="button"
      {...(isSelected !== undefined && { role: 'radio', 'aria-checked': isSelected })}
      onPress={onPress}
      activeOpacity={0.6}
      style={[styles.row, !onPress && styles.disabled]}
    >
      <RtlView style={styles.rowContent}>
        <Icon name={glyph} size={22} color={color} />
        <VelmoraText size={16} bold={isSelected} color={color} style={CommonStyles.flex}>
          {label}
        </VelmoraText>
        {isSelected && <Icon name="check" size={22} color={colors.linePrimary} />}
      </RtlView>
    </Button>
  );
}

/** A short list of actions at the foot of the screen. */
export function ActionSheet({ visible, title, actions, onClose }: ActionSheetProps) {
  const { afterExit, onGone } = useAfterExit();

  function choose({ onPress }: SheetAction) {
    onClose();
    afterExit(onPress);
  }

  const isChoice = actions.some(({ isSelected }) => isSelected !== undefined);
  return (
    <BottomSheet hideCross visible={visible} label={title} onDismiss={onClose} onGone={onGone}>
      <DialogTitle>{title}</DialogTitle>
      <View {...(isChoice && { role: 'radiogroup', 'aria-label': title })}>
        {actions.map(action => (
          <Row key={action.label} {...action} onPress={action.onPress && (() => choose(action))} />
        ))}
      </View>
      <SecondaryFullButton text={t('cancel')} onPress={onClose} style={styles.cancel} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  cancel: { backgroundColor: currentTheme.transparent },
  row: { minHeight: 52, justifyContent: 'center', paddingHorizontal: 8, borderRadius: 10 },
  disabled: { opacity: 0.4 },
  rowContent: { alignItems: 'center', gap: 16 },
});

import { Image, StyleSheet, type ViewStyle } from 'react-native';

import { photo, type PhotoFile } from '@/device/phone/photo';
import { t } from '@/i18n';
import { Button, Icon, useThemeColors } from '@/kit';
import { HandleErrorService } from '@/services/errors';
import type { FieldInput } from '@/services/forms';

interface PhotoButtonProps {
  input: FieldInput<PhotoFile>;
  disabled: boolean;
  /** The style of the camera button. `photoStyle` is for the photo that replaces it. */
  emptyStyle: ViewStyle;
  photoStyle: ViewStyle;
}

export function PhotoButton({ input: { value, onChange }, disabled, emptyStyle, photoStyle }: PhotoButtonProps) {
  const { colors } = useThemeColors();
  const pick = () => photo.pickWhole().then(picked => picked && onChange(picked), HandleErrorService.showToastError);
  return (
    <Button
      aria-label={t(value ? 'HelpCenter.photo.change' : 'HelpCenter.photo.add')}
      activeOpacity={0.7}
      disabled={disabled}
      onPress={pick}
      style={[styles.button, { borderColor: colors.textLightGray }, value ? photoStyle : emptyStyle]}
    >
      {value ? (
        <Image aria-hidden source={{ uri: value.path }} style={StyleSheet.absoluteFill} />
      ) : (
        <Icon name="camera-small" size={24} color={colors.textPrimary} />
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 10, overflow: 'hidden' },
});

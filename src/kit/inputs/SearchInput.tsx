import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { withPlainCharacters } from '@/services/format/texts';

import { SIZE } from '../sizes';
import { useThemeColors } from '../theme/ThemeColors';
import { FIELD_BORDER, useTypedText } from './textBox';
import { VelmoraTextInput, type VelmoraTextInputProps } from './VelmoraTextInput';

interface SearchInputProps extends VelmoraTextInputProps {
  /** `white` and `shadow` only draw the icon in the brand's colour. */
  white?: boolean;
  shadow?: boolean;
  noShadow?: boolean;
  small?: boolean;
  onSubmit?: () => void;
  onClear?: () => void;
}

export function SearchInput({
  placeholder = t('search'),
  white,
  shadow,
  noShadow,
  small,
  onSubmit,
  onClear,
  containerStyle,
  style,
  ...rest
}: SearchInputProps) {
  const { colors } = useThemeColors();
  const [text, setTyped] = useTypedText(rest.value);

  function onChangeText(typed: string) {
    setTyped(typed);
    rest.onChangeText?.(withPlainCharacters(typed));
  }

  return (
    <VelmoraTextInput
      {...rest}
      value={text}
      onChangeText={onChangeText}
      role="searchbox"
      placeholder={placeholder}
      iconLeft="search"
      iconLeftSize={small ? 16 : 20}
      iconLeftColor={white || shadow ? colors.textPrimary : undefined}
      selectTextOnFocus
      autoCorrect={false}
      returnKeyType="search"
      underlineColorAndroid="transparent"
      onSubmitEditing={() => onSubmit?.()}
      onClearText={onClear}
      containerStyle={[noShadow && styles.flat, containerStyle]}
      style={[styles.text, style]}
    />
  );
}

const styles = StyleSheet.create({
  flat: { boxShadow: 'none', borderWidth: 1, borderColor: FIELD_BORDER },
  text: { height: SIZE(50) },
});

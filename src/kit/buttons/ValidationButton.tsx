import { memo } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { CommonStyles } from '../theme/CommonStyles';
import { FullButton, type FullButtonProps } from './FullButton';

export interface ValidationButtonProps extends FullButtonProps {
  loading?: boolean;
  /** The style of the box around the button. */
  style?: StyleProp<ViewStyle>;
  btnStyles?: StyleProp<ViewStyle>;
  buttonTextStyles?: StyleProp<TextStyle>;
}

/** The yellow button at the foot of a form. */
export const ValidationButton = memo(function ValidationButton({
  loading,
  style,
  btnStyles,
  buttonTextStyles,
  ...rest
}: ValidationButtonProps) {
  return (
    <View style={[CommonStyles.buttonContainer, style]}>
      <FullButton
        gradient={!rest.disabled}
        yellowButtonColors
        buttonTextStyle={buttonTextStyles}
        {...rest}
        isLoading={loading || rest.isLoading}
        style={btnStyles}
      />
    </View>
  );
});

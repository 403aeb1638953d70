import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, HoshiInput, Icon, SIZE, useThemeColors, type HoshiInputPropsType } from '@/kit';

import { StrengthMeter } from './StrengthMeter';

export const MESSAGE_ROOM = 32;

/** The `component` of a field that holds the account's address. */
export function EmailInput(props: HoshiInputPropsType) {
  return (
    <HoshiInput
      type="email"
      placeholder={t('emailAddress')}
      autoComplete="username"
      textContentType="username"
      wrapperContainerStyle={styles.withRoomForMessage}
      errorStyle={styles.message}
      {...props}
    />
  );
}

function EyeIcon({ isPasswordVisible, onPress }: { isPasswordVisible: boolean; onPress: () => void }) {
  return (
    <Icon
      name={isPasswordVisible ? 'eye-with-line' : 'eye'}
      label={t(isPasswordVisible ? 'hidePassword' : 'showPassword')}
      size={20}
      color={brandTextColor(useThemeColors().dark)}
      onPress={onPress}
    />
  );
}

interface PasswordInputProps extends HoshiInputPropsType {
  /** Tells a password manager to offer a new one, not the stored one. */
  isNew?: boolean;
  /** The screen's route must have loaded the word lists: see `withPasswordRating`. */
  withStrength?: boolean;
  /** Shown in the meter's room while the field has no message of its own. */
  formError?: string;
}

/** The `component` of a password's field. */
export function PasswordInput({ isNew, withStrength, formError, ...props }: PasswordInputProps) {
  const [isVisible, setVisible] = useState(false);
  const { input, meta } = props;
  return (
    <View>
      <HoshiInput
        type="password"
        secureTextEntry={!isVisible}
        spellCheck={false}
        autoComplete={isNew ? 'new-password' : 'current-password'}
        textContentType={isNew ? 'newPassword' : 'password'}
        icon={<EyeIcon isPasswordVisible={isVisible} onPress={() => setVisible(!isVisible)} />}
        hideError={withStrength}
        wrapperContainerStyle={!withStrength && styles.withRoomForMessage}
        errorStyle={styles.message}
        {...props}
      />
      {withStrength && <StrengthMeter password={input.value} error={(meta.touched && meta.error) || formError} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // A message appears as the field is left. If it pushed the page, the tap that left the field would miss its aim.
  withRoomForMessage: { minHeight: SIZE(52) + MESSAGE_ROOM },
  // Nearer to its own field than to the next.
  message: { marginTop: 4 },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, HoshiInput, Icon, SIZE, useThemeColors, type HoshiInputPropsType } from '@/kit';

import { StrengthMeter } from './StrengthMeter';

export const MESSAGE_ROOM = 32;

/** The `component` of a field for the account's e-mail address. */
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
  /** Tells a password manager to offer a new password, not the stored one. */
  isNew?: boolean;
  /**
   * Shows how strong the password is. The screen's route must load the word lists for this: see `withPasswordRating`.
   */
  withStrength?: boolean;
  /** The form's message. The strength meter shows it while the field has no message of its own. */
  formError?: string;
}

/** The `component` of a password field. */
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
  // A message appears when the customer leaves the field. If it moved the page, the tap with which she left would miss
  // its target.
  withRoomForMessage: { minHeight: SIZE(52) + MESSAGE_ROOM },
  // Puts the message nearer to its own field than to the next one.
  message: { marginTop: 4 },
});

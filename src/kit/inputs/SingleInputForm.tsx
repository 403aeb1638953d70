import { StyleSheet, View, type TextInputProps } from 'react-native';

import { Field } from '@/services/forms';

import { FullButton } from '../buttons/FullButton';
import { SIZE } from '../sizes';
import { CommonStyles } from '../theme/CommonStyles';
import { HoshiInput } from './HoshiInput';

interface SingleInputFormProps extends Pick<TextInputProps, 'placeholder' | 'keyboardType' | 'maxLength'> {
  /** The name that the screen has given to `useForm`. */
  form: string;
  name: string;
  normalize?: (text: string) => string;
  /** Called by the return key and by the button. */
  onSubmitEditing: () => void;
  buttonText: string;
  isLoading?: boolean;
}

export function SingleInputForm({ onSubmitEditing, buttonText, isLoading, ...field }: SingleInputFormProps) {
  return (
    <View style={styles.row}>
      <Field
        {...field}
        component={HoshiInput}
        autoCapitalize="none"
        returnKeyType="go"
        onSubmitEditing={() => onSubmitEditing()}
        wrapperContainerStyle={CommonStyles.flex}
        errorStyle={styles.error}
      />
      <FullButton
        text={buttonText}
        onPress={onSubmitEditing}
        isLoading={isLoading}
        yellowButtonColors
        semiRounded
        smallText
        uppercase
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  error: { fontWeight: '700' },
  button: { width: 90, height: SIZE(52) },
});

import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { GradientButton, Text, useThemeColors } from '@/kit';

interface MessageBackdropProps {
  errorMessage?: string;
  /** Adds a button that calls this to try again. */
  fetchData?: () => void;
}

/** Shown instead of content that couldn't be loaded. */
export function MessageBackdrop({ errorMessage, fetchData }: MessageBackdropProps) {
  const { colors } = useThemeColors();
  const messages = errorMessage === undefined ? [t('error.modal.title'), t('error.modal.message')] : [errorMessage];
  return (
    <View style={[styles.backdrop, { backgroundColor: colors.background }]}>
      <View role="alert">
        {messages.map(message => (
          <Text key={message} primary medium size={25} textAlign="center">
            {message}
          </Text>
        ))}
      </View>
      {fetchData && <GradientButton text={t('refresh')} onPress={fetchData} />}
    </View>
  );
}

const styles = StyleSheet.create({ backdrop: { flex: 1, justifyContent: 'center', gap: 25, padding: 50 } });

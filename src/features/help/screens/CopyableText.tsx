import { StyleSheet } from 'react-native';

import { t } from '@/i18n';
import { Button, Icon, Text, useThemeColors } from '@/kit';
import { copyText } from '@/services/copyText';
import { Toast } from '@/services/toast';

/** A text that the customer can copy with a press. */
export function CopyableText({ text, size = 22 }: { text: string; size?: number }) {
  const { colors } = useThemeColors();

  async function copy() {
    if (await copyText(text)) Toast.showMessage(t('SignUp.DeliveryMethod.copiedtoClipboard'));
  }

  return (
    <Button
      aria-label={t('Dashboard.Notifications.copyCode', { code: text })}
      activeOpacity={0.7}
      onPress={copy}
      style={[styles.frame, { borderColor: colors.textPrimary }]}
    >
      <Text bold primary size={size} textAlign="center" style={styles.text}>
        {text}
      </Text>
      <Icon name="copy" size={18} color={colors.textPrimary} />
    </Button>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignSelf: 'center',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 10,
  },
  text: { flexShrink: 1 },
});

import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { FullButton, IconRound, Text, type FullButtonProps } from '@/kit';

/** Stands where the app can't ask the help desk itself, and leads to the help desk's own pages. */
export function OutsideNotice({ text, button }: { text: string; button: FullButtonProps }) {
  return (
    <View style={styles.notice}>
      <IconRound name="help-bubble" size={30} bgSize={64} gradient bgColor={currentTheme.gradient.pastelBlue} />
      <Text gray textAlign="center" style={styles.text}>
        {text}
      </Text>
      <FullButton gradient role="link" {...button} marginStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 32 },
  text: { maxWidth: 300, lineHeight: 22 },
  button: { alignSelf: 'stretch' },
});

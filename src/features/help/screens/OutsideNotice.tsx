import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { FullButton, Heading, IconRound, Text, type FullButtonProps } from '@/kit';

type OutsideNoticeProps = PropsWithChildren<{ title?: string; text: string; button: FullButtonProps }>;

/** Shown where the app can't reach the help desk itself. Its button opens the help desk's own pages. */
export function OutsideNotice({ title, text, button, children }: OutsideNoticeProps) {
  return (
    <View style={styles.notice}>
      <IconRound name="help-bubble" size={30} bgSize={64} gradient bgColor={currentTheme.gradient.pastelBlue} />
      {!!title && (
        <Heading gray size={20} textAlign="center">
          {title}
        </Heading>
      )}
      <Text gray textAlign="center" style={styles.text}>
        {text}
      </Text>
      {children}
      <FullButton gradient role="link" {...button} marginStyle={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 20, paddingVertical: 32 },
  text: { maxWidth: 300, lineHeight: 22 },
  button: { alignSelf: 'stretch' },
});

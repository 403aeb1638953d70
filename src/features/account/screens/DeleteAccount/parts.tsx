import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { CS, Heading, IconRound, Separator } from '@/kit';

/** The buttons stay in sight, however long the content is. */
export function Layout({ footer, children }: PropsWithChildren<{ footer: ReactNode }>) {
  return (
    <>
      <ScrollView
        bounces={false}
        tabIndex={0}
        keyboardShouldPersistTaps="handled"
        style={CS.flex}
        contentContainerStyle={[styles.column, styles.content]}
      >
        {children}
      </ScrollView>
      <Separator noMargin />
      <View style={[styles.column, styles.footer]}>{footer}</View>
    </>
  );
}

export function Emblem() {
  return (
    <IconRound
      name="terminate"
      size={38}
      bgSize={64}
      gradient
      bgColor={currentTheme.gradient.pastelBlue}
      style={styles.emblem}
    />
  );
}

export function Title({ children }: { children: string }) {
  return (
    <Heading gray size={20} textAlign="center">
      {children}
    </Heading>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'center', width: '100%', maxWidth: 480, paddingHorizontal: 22, gap: 16 },
  content: { paddingTop: 24, paddingBottom: 16 },
  footer: { paddingVertical: 16 },
  emblem: { alignSelf: 'center' },
});

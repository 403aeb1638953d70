import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { currentTheme } from '@/config/themes';
import { FooterPage, Heading, IconRound } from '@/kit';

export function Layout({ footer, children }: PropsWithChildren<{ footer: ReactNode }>) {
  return (
    <FooterPage footer={footer} contentContainerStyle={styles.content}>
      {children}
    </FooterPage>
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
  content: { gap: 16 },
  emblem: { alignSelf: 'center' },
});

import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { GradientPage } from '@/kit';

/** The page around a list of settings. */
export function SettingsPage({ children }: PropsWithChildren) {
  return (
    <GradientPage>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 22, paddingVertical: 4 } });

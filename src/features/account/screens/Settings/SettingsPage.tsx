import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { GradientPage, pageColumn } from '@/kit';

export function SettingsPage({ children }: PropsWithChildren) {
  return (
    <GradientPage>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </GradientPage>
  );
}

const styles = StyleSheet.create({ content: { ...pageColumn, paddingHorizontal: 22, paddingVertical: 4 } });

import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { GradientPage, KeyboardAwareScroll } from '@/kit';

/** The page of a form below a header. */
export function FormPage({ showsEnd, children }: PropsWithChildren<{ showsEnd?: boolean }>) {
  return (
    <GradientPage>
      <KeyboardAwareScroll showsEnd={showsEnd} contentContainerStyle={styles.column}>
        {children}
      </KeyboardAwareScroll>
    </GradientPage>
  );
}

const styles = StyleSheet.create({ column: { alignSelf: 'center', width: '100%', maxWidth: 480, padding: 24 } });

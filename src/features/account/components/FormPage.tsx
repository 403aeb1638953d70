import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { GradientPage, Heading, KeyboardAwareScroll, pageColumn, Text } from '@/kit';

import { FormFooter } from './FormFooter';

interface FormPageProps {
  /** Drawn above the title: the customer's progress in a flow. */
  progress?: ReactNode;
  title?: string;
  description?: string;
  /** For a form that fits above the keyboard together with its button. */
  showsEnd?: boolean;
  /** For a longer form: its buttons, which stay visible. */
  footer?: ReactNode;
}

/** A page with a form, below the navigation's header. */
export function FormPage({
  progress,
  title,
  description,
  showsEnd,
  footer,
  children,
}: PropsWithChildren<FormPageProps>) {
  return (
    <GradientPage>
      <KeyboardAwareScroll
        showsEnd={showsEnd}
        footer={footer && <FormFooter>{footer}</FormFooter>}
        contentContainerStyle={[styles.column, !!progress && styles.withSteps]}
      >
        {progress}
        {!!title && (
          <Heading gray size={20} mt={8} mb={24} textAlign="center">
            {title}
          </Heading>
        )}
        {!!description && (
          <Text gray size={15} mb={24} textAlign="center" style={styles.description}>
            {description}
          </Text>
        )}
        {children}
      </KeyboardAwareScroll>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  column: { ...pageColumn, paddingVertical: 24 },
  // Puts the step bar at the same place as on a `FooterPage`.
  withSteps: { paddingTop: 16 },
  description: { lineHeight: 22 },
});

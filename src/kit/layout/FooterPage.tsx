import type { PropsWithChildren, ReactNode, Ref } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';

import { GradientPage } from './GradientPage';
import { KeyboardAwareScroll } from './KeyboardAwareScroll';
import { Separator } from './Separator';
import type { FormScroll } from './useFieldInSight';

/** A page's insets and largest width. `FooterPage` sets them; a page whose list scrolls by itself must do so too. */
export const pageColumn = { alignSelf: 'center', width: '100%', maxWidth: 520, paddingHorizontal: 20 } as const;

/** The foot of a page, with its buttons or its price bar. */
export function PageFooter({ children }: PropsWithChildren) {
  return (
    <View>
      <Separator noMargin />
      <View style={styles.footer}>{children}</View>
    </View>
  );
}

export interface FooterPageProps extends ScrollViewProps {
  /** Stays above the scrolling content, such as a step bar or tabs. */
  header?: ReactNode;
  footer?: ReactNode;
  ref?: Ref<FormScroll>;
}

/** A page whose content scrolls while its footer stays visible, even above the keyboard. */
export function FooterPage({ header, footer, contentContainerStyle, ...scroll }: FooterPageProps) {
  return (
    <GradientPage>
      {!!header && <View style={styles.header}>{header}</View>}
      <KeyboardAwareScroll
        tabIndex={0}
        bounces={scroll.refreshControl !== undefined}
        {...scroll}
        footer={!!footer && <PageFooter>{footer}</PageFooter>}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      />
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  header: { ...pageColumn, paddingTop: 16 },
  content: { ...pageColumn, paddingVertical: 20 },
  footer: { ...pageColumn, gap: 12, paddingTop: 12, paddingBottom: 16 },
});

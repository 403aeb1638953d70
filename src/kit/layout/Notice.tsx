import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { EmphasizedSubText, type EmphasizedSubTextProps } from '../buttons/EmphasizedSubText';
import { SIZE } from '../sizes';
import { Heading } from '../text/Heading';

interface NoticeProps extends Pick<ViewProps, 'role' | 'style' | 'children'> {
  /** A `StatusEmblem` or an `Illustration`. */
  visual?: ReactNode;
  title?: string;
  text?: string;
}

/** A further paragraph of a `Notice`. */
export function NoticeText({ style, ...props }: EmphasizedSubTextProps) {
  return <EmphasizedSubText gray size={15} {...props} style={[styles.text, style]} />;
}

/** A page's only message, in the middle of the free space. */
export function Notice({ visual, title, text, role, style, children }: NoticeProps) {
  return (
    <View role={role} style={[styles.notice, style]}>
      {!!visual && <View style={styles.visual}>{visual}</View>}
      {!!title && (
        <Heading size={20} textAlign="center">
          {title}
        </Heading>
      )}
      <NoticeText text={text} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  visual: { marginBottom: 8 },
  text: { textAlign: 'center', lineHeight: SIZE(22, 'text') },
});

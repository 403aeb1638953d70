import { use, useEffect, useRef, type PropsWithChildren, type ReactNode, type Ref } from 'react';
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';

import { PageTopContext } from './PageTopContext';
import { useFieldInSight, type FormScroll } from './useFieldInSight';

/** Fills the page, and ends above the keyboard. */
export function AboveKeyboard({ children }: PropsWithChildren) {
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={use(PageTopContext)} style={styles.fill}>
      {children}
    </KeyboardAvoidingView>
  );
}

interface KeyboardAwareScrollProps extends ScrollViewProps {
  /** For a short form: scrolls to its end when the keyboard opens, so that the button is visible too. */
  showsEnd?: boolean;
  /** For a conversation: scrolls to the end whenever the content grows. */
  followsEnd?: boolean;
  /** For a longer form: stays below the scrolling area and above the keyboard. */
  footer?: ReactNode;
  ref?: Ref<FormScroll>;
}

/**
 * The scrolling area of a form. It ends above the keyboard, and a tap on a button counts without closing that first.
 */
export function KeyboardAwareScroll(props: KeyboardAwareScrollProps) {
  const { ref, showsEnd, followsEnd, footer, contentContainerStyle, ...rest } = props;
  const scroll = useRef<ScrollView>(null);
  const fieldInSight = useFieldInSight(scroll, ref);

  useEffect(() => {
    if (!showsEnd) return;
    const subscription = Keyboard.addListener('keyboardDidShow', () => scroll.current?.scrollToEnd());
    return () => subscription.remove();
  }, [showsEnd]);

  return (
    <AboveKeyboard>
      <ScrollView
        ref={scroll}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        // Android shrinks this area only after it has reported the keyboard, so scroll to the end once more.
        onLayout={() => showsEnd && Keyboard.isVisible() && scroll.current?.scrollToEnd()}
        {...(!showsEnd && fieldInSight)}
        {...(followsEnd && { onContentSizeChange: () => scroll.current?.scrollToEnd({ animated: false }) })}
        {...rest}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      />
      {footer}
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, content: { flexGrow: 1 } });

import type { PropsWithChildren } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { currentTheme } from '@/config/themes';

interface PanelProps {
  title: string;
  text?: string;
  buttons: readonly string[];
  onPress: (button: string) => void;
  /** Answers Escape and a press beside the panel. Without it only a button closes the panel. */
  onDismiss?: () => void;
}

/** What the browser forms show in place of a dialog or a page of the system. */
export function Panel({ title, text, buttons, onPress, onDismiss, children }: PropsWithChildren<PanelProps>) {
  return (
    <Modal transparent aria-label={title} onRequestClose={onDismiss}>
      <View style={styles.backdrop}>
        {onDismiss && <Pressable aria-hidden tabIndex={-1} onPress={onDismiss} style={StyleSheet.absoluteFill} />}
        <View style={styles.card}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {Boolean(text) && <Text style={styles.text}>{text}</Text>}
          {children}
          {buttons.map(button => (
            <Pressable key={button} role="button" onPress={() => onPress(button)} style={styles.button}>
              <Text style={styles.label}>{button}</Text>
            </Pressable>
          ))}
        </View>
      </View>
    </Modal>
  );
}

const words = { fontFamily: currentTheme.fontFamily, color: currentTheme.gray.dark, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: currentTheme.backdrop,
  },
  card: { width: '100%', maxWidth: 340, gap: 12, padding: 24, borderRadius: 16, backgroundColor: currentTheme.white },
  title: { ...words, fontSize: 18, fontWeight: 'bold' },
  text: { ...words, fontSize: 14, lineHeight: 21, marginBottom: 8 },
  button: { minHeight: 48, justifyContent: 'center', borderRadius: 24, backgroundColor: currentTheme.secondaryColor },
  label: { ...words, fontSize: 15, fontWeight: 'bold', color: currentTheme.white },
});

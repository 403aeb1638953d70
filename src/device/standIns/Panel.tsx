import { createContext, use, type PropsWithChildren } from 'react';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { currentTheme } from '@/config/themes';

import { useAfterimage } from '../browser/afterimage';
import { PressGuard } from '../PressGuard';

interface PanelProps {
  title: string;
  text?: string;
  buttons: readonly string[];
  onPress: (button: string) => void;
  /** Called for Escape and for a press beside the panel. Without it only a button closes the panel. */
  onDismiss?: () => void;
  isQuestion?: boolean;
}

/** The colours of the light or dark mode, and the width of the app's frame. The root component provides them. */
export const PanelLook = createContext<{ backdrop: string; card: string; text: string; width?: number }>({
  backdrop: currentTheme.backdrop,
  card: currentTheme.white,
  text: currentTheme.gray.dark,
});

/** A dialog that device modules show in a browser, in place of a dialog or page of the phone's system. */
export function Panel({
  title,
  text,
  buttons,
  onPress,
  onDismiss,
  isQuestion,
  children,
}: PropsWithChildren<PanelProps>) {
  const { backdrop, card, text: color, width = '100%' } = use(PanelLook);
  return (
    <Modal transparent aria-label={title} onRequestClose={onDismiss}>
      <PressGuard isNeeded={isQuestion} style={styles.fill}>
        <View ref={useAfterimage({ fadesIn: true })} style={[styles.backdrop, { width, backgroundColor: backdrop }]}>
          <View style={[styles.card, { backgroundColor: card }]}>
            <Text role="heading" aria-level={2} style={[styles.title, { color }]}>
              {title}
            </Text>
            {Boolean(text) && <Text style={[styles.text, { color }]}>{text}</Text>}
            {children}
            {buttons.map(button => {
              // As in the system's alerts, the last button is the main one.
              const isMain = button === buttons.at(-1);
              return (
                <Pressable
                  key={button}
                  role="button"
                  onPress={() => onPress(button)}
                  style={[styles.button, !isMain && [styles.outlined, { borderColor: color }]]}
                >
                  <Text style={[styles.label, !isMain && { color }]}>{button}</Text>
                </Pressable>
              );
            })}
          </View>
          {/* After the card, so that the focus goes to the card's first control. */}
          {onDismiss && <Pressable aria-hidden tabIndex={-1} onPress={onDismiss} style={StyleSheet.absoluteFill} />}
        </View>
      </PressGuard>
    </Modal>
  );
}

const words = { fontFamily: currentTheme.fontFamily, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: {
    flex: 1,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 26,
  },
  card: {
    width: '100%',
    maxWidth: 375,
    zIndex: 1,
    gap: 10,
    paddingHorizontal: 20,
    paddingVertical: 24,
    borderRadius: 10,
  },
  title: { ...words, fontSize: 18, fontWeight: 'bold' },
  text: { ...words, fontSize: 14, lineHeight: 21, marginBottom: 12 },
  button: { minHeight: 44, justifyContent: 'center', borderRadius: 24, backgroundColor: currentTheme.pastelYellow },
  outlined: { borderWidth: 1, backgroundColor: currentTheme.transparent },
  label: { ...words, fontSize: 14, fontWeight: 'bold', color: currentTheme.black },
});

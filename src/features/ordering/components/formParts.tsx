import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';

import { Heading, HoshiInput, Icon, SIZE, useThemeColors, type GlyphName, type HoshiInputPropsType } from '@/kit';

/** One group of a long form's fields, under its glyph and name. */
export function FormSection({ glyph, title, children }: PropsWithChildren<{ glyph: GlyphName; title: string }>) {
  const { colors } = useThemeColors();
  return (
    <View>
      <View style={styles.title}>
        <Icon name={glyph} size={18} color={colors.textPrimary} />
        <Heading primary uppercase size={13} style={styles.titleText}>
          {title}
        </Heading>
      </View>
      {children}
    </View>
  );
}

interface FieldPairProps {
  children: [ReactNode, ReactNode];
  /** The second field's width, as a multiple of the first one's. */
  secondShare?: number;
}

export function FieldPair({ children: [first, second], secondShare = 1 }: FieldPairProps) {
  return (
    <View style={styles.pair}>
      <View style={styles.half}>{first}</View>
      <View style={[styles.half, { flex: secondShare }]}>{second}</View>
    </View>
  );
}

/** The `component` of a field in a long form. Its name stays in sight above the value. */
export function FormInput(props: HoshiInputPropsType) {
  return (
    <HoshiInput
      inlineLabel
      autoCorrect={false}
      errorNumberOfLines={4}
      errorStyle={fieldStyles.message}
      wrapperContainerStyle={fieldStyles.withRoomForMessage}
      {...props}
    />
  );
}

/** The texts of the fields mark them as needed, but the same field may be needed in one form and not in another. */
export const asOptional = (placeholder: string) => placeholder.replace(/\*$/, '');

/** Gives each input the props with which its return key moves on, past those that are `locked`. */
export function useFieldOrder<Name extends string>(names: readonly Name[], locked: readonly (Name | false)[] = []) {
  const [inputs] = useState(() => new Map<Name, TextInput | null>());

  function inOrder(name: Name) {
    const next = names.slice(names.indexOf(name) + 1).find(later => !locked.includes(later));
    const moveOn: TextInputProps = {
      returnKeyType: 'next',
      blurOnSubmit: false,
      onSubmitEditing: () => next && inputs.get(next)?.focus(),
    };
    return { ref: (input: TextInput | null) => void inputs.set(name, input), ...(next && moveOn) };
  }

  return { inOrder, inputOf: (name: Name) => inputs.get(name) };
}

export const fieldStyles = StyleSheet.create({
  // A message appears as the field is left. If it pushed the page, the tap that left the field would miss its aim.
  withRoomForMessage: { minHeight: SIZE(52) + 26, paddingBottom: 6 },
  message: { marginTop: 3, fontSize: SIZE(12, 'text') },
});

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  titleText: { letterSpacing: 0.6 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
});

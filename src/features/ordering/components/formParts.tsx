import { useState, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';

import { Heading, HoshiInput, Icon, SIZE, useThemeColors, type GlyphName, type HoshiInputPropsType } from '@/kit';

/** A group of fields in a long form, with an icon and a title. */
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
  /** The width of the second field, as a multiple of the first field's width. */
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

/** The `component` of a field in a long form. The field's name stays visible above the value. */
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

/** Removes the asterisk of a required field. Forms share these texts, but a field may be required in one form only. */
export const asOptional = (placeholder: string) => placeholder.replace(/\*$/, '');

/** `inOrder` returns the props that let an input's return key move on to the next input that isn't `locked`. */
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
  // A message appears when the customer taps outside the field. If it moved the page, her tap would miss its target.
  withRoomForMessage: { minHeight: SIZE(52) + 26, paddingBottom: 6 },
  message: { marginTop: 3, fontSize: SIZE(12, 'text') },
});

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 12 },
  titleText: { letterSpacing: 0.6 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1, minWidth: 0 },
});

import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

import { brandTextColor, Button, Heading, quietTextColor, Shimmer, SIZE, Text, useThemeColors } from '@/kit';

/** The measures of every card on the dashboard. */
export const CARD = { inset: SIZE(16), radius: 16, pictureRadius: 10, headHeight: 44 } as const;

/** The card's surface. The page sets the gaps between the cards. */
export function Card({ style, ...props }: ViewProps) {
  const { dark, colors } = useThemeColors();
  const backgroundColor = dark ? colors.backgroundLight : colors.card;
  return <View {...props} style={[styles.card, dark ? styles.onDark : styles.onLight, { backgroundColor }, style]} />;
}

interface CardAction {
  readonly text: string;
  /** The name for screen readers, if other cards have the same text. */
  readonly name?: string;
  readonly onPress: () => void;
  readonly disabled?: boolean;
}

function HeadAction({ text, name, onPress, disabled }: CardAction) {
  const { dark } = useThemeColors();
  return (
    <Button aria-label={name} disabled={disabled} onPress={onPress} style={styles.action}>
      <Text bold uppercase size={12} color={disabled ? quietTextColor(dark) : brandTextColor(dark)}>
        {text}
      </Text>
    </Button>
  );
}

/** The first row of a card: its title on one side, its action on the other. */
export function CardHead({ title, action, children }: PropsWithChildren<{ title: string; action?: CardAction }>) {
  return (
    <View style={styles.head}>
      <Heading gray size={16} style={styles.title}>
        {title}
      </Heading>
      {action && <HeadAction {...action} />}
      {children}
    </View>
  );
}

export function CardHeadPlaceholder() {
  return (
    <View style={styles.head}>
      <Shimmer width={100} height={16} />
      <Shimmer width={80} height={12} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: CARD.inset, borderRadius: CARD.radius },
  onLight: { boxShadow: '0 0 0 1px rgba(36, 55, 70, 0.06), 0 4px 16px rgba(36, 55, 70, 0.1)' },
  onDark: { boxShadow: '0 0 0 1px rgba(255, 255, 255, 0.1), 0 4px 16px rgba(0, 0, 0, 0.35)' },
  // As high as a touch target. The negative margin moves the part above the text into the card's padding.
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: CARD.headHeight,
    marginTop: -10,
    marginBottom: 2,
  },
  title: { flex: 1 },
  action: { minHeight: CARD.headHeight, justifyContent: 'center', borderRadius: 6 },
});

import { Image, StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { brandTextColor, CS, EmphasizedSubText, FullButton, Heading, SIZE, useThemeColors } from '@/kit';

import { Card, CARD } from '../../../components/card/Card';
import type { StatusAction, StatusContent } from './statusContent';

interface StatusCardProps extends StatusContent {
  testID: string;
  isLoading?: boolean;
  onAction?: (action: StatusAction) => void;
  /** Called when the customer taps the emphasised part of the text. */
  onPressLink?: () => void;
}

export function StatusCard({
  testID,
  picture,
  title,
  text,
  button,
  isLoading,
  onAction,
  onPressLink,
}: StatusCardProps) {
  const { dark } = useThemeColors();
  return (
    <Card testID={testID}>
      <View style={styles.ground}>
        <Image aria-hidden source={currentTheme.backgroundUsage} resizeMode="contain" style={styles.ornament} />
      </View>
      <View style={styles.message}>
        <Image aria-hidden source={picture} style={styles.picture} />
        <View style={styles.texts}>
          <Heading gray size={16}>
            {title}
          </Heading>
          <EmphasizedSubText
            text={text}
            size={13}
            gray
            style={styles.text}
            emphType="link"
            emphStyle={[CS.textLink, { color: brandTextColor(dark) }]}
            onPressLink={onPressLink}
          />
        </View>
      </View>
      {button && (
        <FullButton
          gradient
          medium
          smallText
          uppercase
          text={button.text}
          isLoading={isLoading}
          onPress={() => onAction?.(button.action)}
          marginStyle={styles.button}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, borderRadius: CARD.radius, overflow: 'hidden', pointerEvents: 'none' },
  ornament: { position: 'absolute', end: 0, bottom: 0, width: 225, height: 180, opacity: 0.2 },
  message: { flexDirection: 'row', alignItems: 'center', gap: SIZE(14) },
  picture: { width: 64, height: 64 },
  texts: { flex: 1, gap: 4 },
  text: { lineHeight: SIZE(19, 'text') },
  button: { marginTop: CARD.inset },
});

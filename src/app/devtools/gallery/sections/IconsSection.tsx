/*
 * Shows the kit's icons plain, in rounds, as badges and in a header. Colours from `colors` follow
 * the gallery's mode, while those from `currentTheme` are the same in both modes.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { Button, HeaderIcon, Icon, IconBadge, IconRound, useThemeColors } from '@/kit';

import { doNothing, Specimen } from '../Specimen';

/**
 * The icon with a handler also gets a `label`, since a glyph has no text that a screen reader
 * could read out.
 */
export function IconsSection() {
  const { colors } = useThemeColors();
  // In the `IconRound` samples, an entry of this palette goes together with the `gradient` flag;
  // those with a single colour leave the flag out.
  const { gradient } = currentTheme;
  // The last `IconRound` sets its own shape: a circle of 36 would need a radius of 18, so 10 gives
  // a rounded square. `HeaderIcon` gets only a glyph, so the `Button` around it carries the press
  // and the accessible name, and the bar behind it has the header's colour.
  return (
    <>
      <Specimen legend="Icon" row>
        {[12, 16, 24, 32].map(size => (
          <Icon key={size} name="sim-card" size={size} />
        ))}
        <Icon name="location" size={32} color={colors.textPrimary} />
        <Icon name="paper-plane" size={24} label="Send" onPress={doNothing} />
      </Specimen>
      <Specimen legend="IconRound" row>
        <IconRound name="phone" size={24} gradient bgColor={gradient.pastelBlue} />
        <IconRound name="sms" size={24} gradient bgColor={gradient.ombrelBlue} />
        <IconRound name="data" size={24} gradient bgColor={gradient.pastelYellow} />
        <IconRound name="validity" size={24} gradient bgColor={gradient.navy} />
        <IconRound name="check" size={24} bgColor={currentTheme.successColor} />
        <IconRound name="exclamation-mark" size={24} bgColor={currentTheme.errorColor} />
        <IconRound name="confirm-cart" size={20} bgSize={36} bgRadius={10} bgColor={currentTheme.primaryColor} />
      </Specimen>
      <Specimen legend="IconBadge" row>
        <IconBadge iconName="rewards" backgroundColor={currentTheme.secondaryColor} />
        <IconBadge iconName="arrow-right" dimension={40} reverse backgroundColor={currentTheme.primaryColor} />
      </Specimen>
      <Specimen legend="HeaderIcon">
        <View style={[styles.header, { backgroundColor: colors.header }]}>
          <Button aria-label={t('back')} onPress={doNothing}>
            <HeaderIcon name="arrow-back" />
          </Button>
          <Button aria-label={t('add')} onPress={doNothing}>
            <HeaderIcon name="add" />
          </Button>
        </View>
      </Specimen>
    </>
  );
}

/**
 * `space-between` pushes the two buttons to opposite ends, where a header has them.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-between', padding: 6, borderRadius: 10 },
});

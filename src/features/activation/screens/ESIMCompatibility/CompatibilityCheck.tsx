import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { brandTextColor, CS, FullButton, IconRound, readableOn, Surface, Text, useThemeColors } from '@/kit';

function Answer({ isCompatible }: { isCompatible: boolean }) {
  const { dark } = useThemeColors();
  const { successColor, successBackgroundColor, errorColor, errorBackgroundColor } = currentTheme;
  const look = isCompatible
    ? ({ name: 'check', color: successColor, bgColor: successBackgroundColor } as const)
    : ({ name: 'exclamation-mark', color: errorColor, bgColor: errorBackgroundColor } as const);
  const warning = dark ? '#FF9AA1' : '#C43A45';
  return (
    <>
      <IconRound {...look} size={18} bgSize={36} />
      <Text bold={isCompatible} size={13} color={isCompatible ? brandTextColor(dark) : warning} style={CS.flex}>
        {t(isCompatible ? 'eSim.compatibility.compatible' : 'eSim.compatibility.notCompatible')}
      </Text>
    </>
  );
}

/** Checks whether this phone supports eSIM. Leaves room for the answer. */
export function CompatibilityCheck({ answer, onCheck }: { answer?: boolean; onCheck: () => void }) {
  const fill = currentTheme.gradient.pastelBlue;
  return (
    <>
      <Surface fill={fill} style={styles.band}>
        <Text bold color={readableOn(fill)} style={CS.flex}>
          {t('eSim.compatibility.checkCompatibility')}
        </Text>
        <FullButton
          whiteButtonColors
          medium
          smallText
          text={t('eSim.compatibility.check')}
          onPress={onCheck}
          style={styles.check}
        />
      </Surface>
      <View role="status" style={styles.answer}>
        {answer !== undefined && <Answer isCompatible={answer} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 10 },
  check: { minWidth: 88 },
  answer: { minHeight: 84, flexDirection: 'row', alignItems: 'center', gap: 12 },
});

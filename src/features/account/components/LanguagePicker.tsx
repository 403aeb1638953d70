import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t, translator, updateLocale } from '@/i18n';
import { ActionSheet, brandTextColor, Button, Icon, Text, useThemeColors } from '@/kit';
import { useAppDispatch } from '@/services/store';

import { confirmRestart, languages } from './languages';

export function LanguagePicker() {
  const dispatch = useAppDispatch();
  const color = brandTextColor(useThemeColors().dark);
  const [isOpen, setOpen] = useState(false);
  const current = languages.find(({ value }) => value === translator.locale) ?? languages[0];

  async function choose(locale: string) {
    if (locale !== translator.locale && (await confirmRestart())) dispatch(updateLocale(locale));
  }

  return (
    <>
      <Button
        aria-label={`${t('languageSelectorTitle')}: ${current.label}`}
        onPress={() => setOpen(true)}
        activeOpacity={0.6}
        style={styles.target}
      >
        <View style={[styles.pill, { borderColor: color }]}>
          <Icon name="international" size={16} color={color} />
          <Text bold size={13} color={color}>
            {current.label}
          </Text>
          <Icon name="arrow-down" size={14} color={color} />
        </View>
      </Button>
      <ActionSheet
        visible={isOpen}
        title={t('languageSelectorTitle')}
        onClose={() => setOpen(false)}
        actions={languages.map(({ label, value }) => ({
          label,
          isSelected: value === current.value,
          onPress: () => void choose(value),
        }))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  target: { alignSelf: 'center', minHeight: 44, justifyContent: 'center', borderRadius: 22 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 34,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 17,
  },
});

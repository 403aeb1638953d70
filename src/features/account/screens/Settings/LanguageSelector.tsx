import { Fragment, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { localeSelector, t, translator, updateLocale } from '@/i18n';
import { ActivityIndicator, Button, CS, HeaderIcon, Icon, Separator, SIZE, Text, useThemeColors } from '@/kit';
import { back, setParams, type ScreenProps } from '@/services/navigation';
import { textOrNone } from '@/services/records';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { confirmRestart } from '../../components/languages';
import { SettingsPage } from './SettingsPage';

/**
 * The header's button, which confirms the tapped language. If the customer has tapped none, it only closes the page.
 */
function HeaderEndIcon({ tapped }: { tapped?: string }) {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('updateLocale');

  async function confirm() {
    if (tapped === undefined) back();
    else if (await confirmRestart()) dispatch(updateLocale(tapped));
  }

  return isLoading ? (
    <ActivityIndicator style={styles.spinner} />
  ) : (
    <Button
      testID="confirmLanguageButton"
      aria-label={t('confirm')}
      onPress={() => void confirm()}
      style={styles.confirm}
    >
      <HeaderIcon name="check" size={20} />
    </Button>
  );
}

function LanguageRow({ locale, isSelected }: { locale: string; isSelected: boolean }) {
  const { colors } = useThemeColors();
  return (
    <Button role="radio" aria-checked={isSelected} onPress={() => setParams({ locale })} style={styles.row}>
      <Text bold gray style={CS.flex}>
        {translator.translateLocale(locale)}
      </Text>
      <Icon name="roundcheckbox" size={24} color={colors.textPrimary} style={!isSelected && styles.unseen} />
    </Button>
  );
}

export function LanguageSelector({ navigation, route }: ScreenProps) {
  const current = useAppSelector(localeSelector);
  const tapped = textOrNone(route.params?.locale);

  useLayoutEffect(
    () => navigation.setOptions({ headerRight: () => <HeaderEndIcon tapped={tapped} /> }),
    [navigation, tapped],
  );

  return (
    <SettingsPage>
      <View role="radiogroup" aria-label={t('languageSelectorTitle')}>
        {translator.getLocales().map((locale, position) => (
          <Fragment key={locale}>
            {position > 0 && <Separator noMargin />}
            <LanguageRow locale={locale} isSelected={locale === (tapped || current)} />
          </Fragment>
        ))}
      </View>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: SIZE(34, undefined, 0.8), borderRadius: 6 },
  unseen: { opacity: 0 },
  confirm: { marginEnd: 8, borderRadius: 22 },
  spinner: { width: 44, marginEnd: 8 },
});

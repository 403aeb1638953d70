import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { AppConfig } from '@/config';
import { currentTheme } from '@/config/themes';
import { ignoringFailure } from '@/device/outcomes';
import { layoutDirection } from '@/device/phone/layoutDirection';
import { storage } from '@/device/phone/storage';
import { refreshTranslation, setLocale, translator } from '@/i18n';
import { ClearButton, Link, ThemeSwitcher } from '@/kit';
import { ThemeContext } from '@/kit/theme/ThemeColors';
import { crash } from '@/services/analytics';
import { HandleErrorService } from '@/services/errors';
import { useAppDispatch } from '@/services/store';

interface CheatCodesProps {
  style?: StyleProp<ViewStyle>;
  onForceUpdate: () => void;
}

function removeHasAlreadyOpenedApp() {
  storage.remove('HAS_ALREADY_OPENED_APP').catch((error: unknown) => console.info(error));
}

const reportErrorFirebase = () => HandleErrorService.showToastError(new Error('Error from cheat code :)'));

const darkMode = { themeMode: 'dark', setTheme() {} };

/** Shortcuts for testers, drawn for a dark surface. */
export function CheatCodes({ style, onForceUpdate }: CheatCodesProps) {
  const dispatch = useAppDispatch();
  const locales = translator.getLocales();

  function switchLanguage() {
    const next = locales[(locales.indexOf(translator.locale) + 1) % locales.length];
    if (!next) return;
    const wasRightToLeft = translator.rtl();
    dispatch(setLocale(next));
    if (translator.rtl() !== wasRightToLeft) layoutDirection.forceRightToLeft(translator.rtl());
    onForceUpdate();
    ignoringFailure(() => refreshTranslation().then(onForceUpdate));
  }

  function disableCheatCodes() {
    AppConfig.areCheatCodesEnabled = false;
    onForceUpdate();
  }

  const link = { style: styles.link, contentContainerStyle: styles.row };
  return (
    <ThemeContext value={darkMode}>
      <View style={style}>
        <ThemeSwitcher onForceUpdate={onForceUpdate} />
        {locales.length > 1 && <ClearButton text={`Switch language (${translator.locale})`} onPress={switchLanguage} />}
        <Link {...link} text="Mark as first open" onPress={removeHasAlreadyOpenedApp} />
        <Link {...link} text="Report an error in Firebase" onPress={reportErrorFirebase} />
        <Link {...link} text="Crash (long press)" onLongPress={crash} />
        <Link {...link} text="Disable cheatcodes" onPress={disableCheatCodes} />
      </View>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({
  link: { fontSize: 14, color: currentTheme.white },
  row: { minHeight: 44, marginVertical: 0, justifyContent: 'center' },
});

import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { toggleTheme } from '../theme/themeSlice';
import { ClearButton } from './ClearButton';

/** A developer's button that steps to the next theme. */
export function ThemeSwitcher({ onForceUpdate }: { onForceUpdate?: () => void }) {
  const dispatch = useAppDispatch();
  // Selected only to redraw the button: its label changes with the language and the theme.
  useAppSelector(({ localization, theme }) => `${localization.locale} ${theme}`);

  function switchTheme() {
    dispatch(toggleTheme());
    onForceUpdate?.();
  }

  return (
    <View testID="switchThemeButton">
      <ClearButton
        text={t('switchTheme')}
        onPress={switchTheme}
        onLongPress={() => navigate('styleGuide')}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({ button: { borderWidth: 0 } });

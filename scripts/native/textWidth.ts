import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidStyles } from 'expo/config-plugins';

const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;

const STYLE = 'AppTextView';

/**
 * From version 15 on, Android breaks lines by the outlines of the letters, but React Native measures a text by its
 * advance widths. A short bold label would then be too wide for its own box and lose its last word. This returns
 * Android to the advance widths.
 */
export const withTextWidth = (config: ExpoConfig) =>
  withAndroidStyles(config, mod => {
    const styles = assignStylesValue(mod.modResults, {
      add: true,
      parent: { name: STYLE, parent: 'Widget.AppCompat.TextView' },
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    mod.modResults = assignStylesValue(styles, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:textViewStyle',
      value: `@style/${STYLE}`,
    });
    return mod;
  });

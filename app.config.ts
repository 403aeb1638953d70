// Lets this file import the app's own settings, which are TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { checkSettings } from './scripts/checkSettings';
import { nativeFonts } from './scripts/nativeFonts';
import { readAppSettings } from './src/config/settings';

checkSettings();

const identifier = readAppSettings('').APP_IDENTIFIER ?? 'app.zorbik.dev';

// Nothing goes under `extra`: it would end up in the web bundle.
const config: ExpoConfig = {
  name: 'Zorbik',
  slug: 'velmora',
  version,
  scheme: ['velmora', 'pelvar', 'zorbik'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  ios: { bundleIdentifier: identifier },
  android: { package: identifier },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['expo-secure-store', 'expo-localization', ['expo-font', nativeFonts]],
};

export default config;

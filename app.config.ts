// Lets this file import the app's own settings, which are TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { checkSettings } from './scripts/checkSettings';
import { nativeFonts } from './scripts/nativeFonts';
import { vendorPlugins } from './scripts/vendorPlugins';
import { phoneSettings } from './src/config/phoneSettings.native';
import { readAppSettings } from './src/config/settings';

checkSettings();

const name = 'Zorbik';
const identifier = readAppSettings('').APP_IDENTIFIER ?? 'app.zorbik.dev';

// The size of the brand mark on the splash page, and the colour of that page's gradient behind it.
const launchScreen = { image: './resources/app/launch.png', imageWidth: 133, backgroundColor: '#3FBEEA' };

// Nothing goes under `extra`: it would end up in the web bundle.
const config: ExpoConfig = {
  name,
  slug: 'velmora',
  version,
  scheme: ['velmora', 'pelvar', 'zorbik'],
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './resources/app/icon.png',
  ios: {
    bundleIdentifier: identifier,
    googleServicesFile: phoneSettings.GOOGLE_SERVICES_FILE?.ios,
    infoPlist: {
      NSCameraUsageDescription: 'The camera takes your profile photo.',
      NSPhotoLibraryUsageDescription: 'You can choose your profile photo from your library.',
    },
  },
  android: {
    package: identifier,
    adaptiveIcon: {
      foregroundImage: './resources/app/adaptive-icon.png',
      monochromeImage: './resources/app/adaptive-icon.png',
      backgroundImage: './resources/app/adaptive-icon-background.png',
    },
    googleServicesFile: phoneSettings.GOOGLE_SERVICES_FILE?.android,
    permissions: ['android.permission.POST_NOTIFICATIONS'],
  },
  web: { bundler: 'metro', output: 'single', favicon: './resources/app/favicon.png' },
  plugins: [
    'expo-secure-store',
    'expo-localization',
    ['expo-font', nativeFonts],
    ['expo-splash-screen', launchScreen],
    ...vendorPlugins(name),
  ],
};

export default config;

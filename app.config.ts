// Lets this file import the app's own settings, which are TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { checkSettings } from './scripts/checkSettings';
import { buildProperties } from './scripts/native/buildProperties';
import { nativeFonts } from './scripts/native/fonts';
import { withHuaweiMap } from './scripts/native/huaweiMap';
import { withMends } from './scripts/native/mends';
import { withNotificationIcon } from './scripts/native/notificationIcon';
import { permissionTexts } from './scripts/native/permissionTexts';
import { serviceFiles } from './scripts/native/serviceFiles';
import { withVendors } from './scripts/native/vendors';
import { associatedDomains, intentFilters } from './scripts/native/webLinks';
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
  // The app doesn't follow the system's dark mode, so its status bar, keyboard and alerts mustn't either.
  userInterfaceStyle: 'light',
  // What shows while a restarted app has drawn nothing yet.
  backgroundColor: launchScreen.backgroundColor,
  locales: { en: { ios: permissionTexts.en }, ms: { ios: permissionTexts.ms } },
  icon: './resources/app/icon.png',
  ios: {
    bundleIdentifier: identifier,
    googleServicesFile: serviceFiles.ios,
    associatedDomains,
    infoPlist: {
      ...permissionTexts.en,
      CFBundleAllowMixedLocalizations: true,
      // Asking whether a link can be opened may fail for a scheme that isn't named here.
      LSApplicationQueriesSchemes: ['mailto', 'tel', 'sms'],
    },
  },
  android: {
    package: identifier,
    adaptiveIcon: {
      foregroundImage: './resources/app/adaptive-icon.png',
      monochromeImage: './resources/app/adaptive-icon.png',
      backgroundImage: './resources/app/adaptive-icon-background.png',
    },
    googleServicesFile: serviceFiles.android,
    intentFilters,
    permissions: [
      'android.permission.POST_NOTIFICATIONS',
      // For installing an eSIM.
      'android.permission.READ_PHONE_STATE',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './resources/app/favicon.png' },
  plugins: [
    ['expo-build-properties', buildProperties],
    ['expo-secure-store', { faceIDPermission: false }],
    // An English or Malay page must not be turned round by the phone's language.
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-camera',
      {
        cameraPermission: permissionTexts.en.NSCameraUsageDescription,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    ['expo-font', nativeFonts],
    ['expo-splash-screen', launchScreen],
    ['expo-tracking-transparency', { userTrackingPermission: permissionTexts.en.NSUserTrackingUsageDescription }],
    ['react-native-permissions', { iosPermissions: ['Notifications', 'LocationWhenInUse'] }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: permissionTexts.en.NSLocationWhenInUseUsageDescription,
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
  ],
};

// What is wrapped first runs last, and all of it after the plugins above.
export default withVendors(withNotificationIcon(withHuaweiMap(withMends(config))));

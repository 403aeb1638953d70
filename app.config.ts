// Allows this file to import the app's own settings, which are written in TypeScript.
import 'tsx/cjs';

import type { ExpoConfig } from 'expo/config';

import { version } from './package.json';
import { checkSettings } from './scripts/checkSettings';
import { buildNumber } from './scripts/native/buildNumber';
import { buildProperties } from './scripts/native/buildProperties';
import { checkEnvironmentStamp, withEnvironmentStamp } from './scripts/native/environmentStamp';
import { nativeFonts } from './scripts/native/fonts';
import { withHuaweiMap } from './scripts/native/huaweiMap';
import { withMends } from './scripts/native/mends';
import { withNetworkClient } from './scripts/native/networkClient';
import { withNotificationIcon } from './scripts/native/notificationIcon';
import { permissionTexts } from './scripts/native/permissionTexts';
import { serviceFiles } from './scripts/native/serviceFiles';
import { withUploadKey } from './scripts/native/signing';
import { withTextWidth } from './scripts/native/textWidth';
import { hasTrackingVendor, withVendors } from './scripts/native/vendors';
import { associatedDomains, intentFilters } from './scripts/native/webLinks';
import { readAppSettings } from './src/config/settings';

checkSettings();
checkEnvironmentStamp();

const name = 'Zorbik';
const identifier = readAppSettings('').APP_IDENTIFIER ?? 'app.zorbik.dev';

// The phone's launch screen has the size of the brand mark on the splash page, and the colour of that page's gradient
// behind the mark.
const launchScreen = { image: './resources/app/launch.png', imageWidth: 133, backgroundColor: '#3FBEEA' };

// Put nothing under `extra`: it would end up in the web bundle.
const config: ExpoConfig = {
  name,
  slug: 'velmora',
  version,
  scheme: ['velmora', 'pelvar', 'zorbik'],
  orientation: 'portrait',
  // The app doesn't follow the system's dark mode, so its status bar, keyboard and alerts mustn't either.
  userInterfaceStyle: 'light',
  // The colour that shows after a restart, until the app draws its first page.
  backgroundColor: launchScreen.backgroundColor,
  locales: { en: { ios: permissionTexts.en }, ms: { ios: permissionTexts.ms } },
  icon: './resources/app/icon.png',
  ios: {
    bundleIdentifier: identifier,
    buildNumber: String(buildNumber()),
    appleTeamId: process.env.EXPO_PUBLIC_APPLE_TEAM_ID || undefined,
    // The app only uses HTTPS, which the system encrypts. Without this answer, the App Store asks at each upload.
    config: { usesNonExemptEncryption: false },
    googleServicesFile: serviceFiles.ios,
    associatedDomains,
    infoPlist: {
      ...permissionTexts.en,
      CFBundleAllowMixedLocalizations: true,
      // iOS says that it can't open a link unless its scheme is listed here.
      LSApplicationQueriesSchemes: ['mailto', 'tel', 'sms'],
    },
  },
  android: {
    package: identifier,
    versionCode: buildNumber(),
    adaptiveIcon: {
      foregroundImage: './resources/app/adaptive-icon.png',
      monochromeImage: './resources/app/adaptive-icon.png',
      backgroundImage: './resources/app/adaptive-icon-background.png',
    },
    googleServicesFile: serviceFiles.android,
    intentFilters,
    permissions: [
      'android.permission.POST_NOTIFICATIONS',
      // Needed for installing an eSIM.
      'android.permission.READ_PHONE_STATE',
    ],
    // Packages ask for these permissions. Only galleries may read all photos and videos, and the app uses the system's
    // own picker. The advertising id must be declared in the store, so only a build that reads it asks for it.
    blockedPermissions: [
      'android.permission.READ_MEDIA_IMAGES',
      'android.permission.READ_MEDIA_VIDEO',
      ...(hasTrackingVendor ? [] : ['com.google.android.gms.permission.AD_ID']),
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './resources/app/favicon.png' },
  plugins: [
    ['expo-build-properties', buildProperties],
    ['expo-secure-store', { faceIDPermission: false }],
    // The app is in English or Malay, so a phone's language that is written from right to left must not mirror its
    // pages.
    ['expo-localization', { supportsRTL: false }],
    [
      'expo-camera',
      {
        cameraPermission: permissionTexts.en.NSCameraUsageDescription,
        microphonePermission: permissionTexts.en.NSMicrophoneUsageDescription,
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
        motionUsagePermission: permissionTexts.en.NSMotionUsageDescription,
      },
    ],
  ],
};

// The first of these plugins runs last, and all of them run after the plugins above.
const ownPlugins = [
  withMends,
  withTextWidth,
  withNetworkClient,
  withEnvironmentStamp,
  withUploadKey,
  withHuaweiMap,
  withNotificationIcon,
  withVendors,
];
export default ownPlugins.reduce((before, plugin) => plugin(before), config);

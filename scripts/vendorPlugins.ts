import type { ExpoConfig } from 'expo/config';

import { phoneSettings } from '../src/config/phoneSettings.native';
import { localInbox } from '../src/config/phoneSettingsShape';
import { readAppSettings } from '../src/config/settings';
import { permissionTexts } from './permissionTexts';

type Plugin = NonNullable<ExpoConfig['plugins']>[number];

const trackingReason = permissionTexts.en.NSUserTrackingUsageDescription;

/** The local inbox's key is unknown to the push service. */
const realPushKey = (key = '') => (key === localInbox.key ? '' : key);

/** The config plugins of the device modules. A vendor's plugin is added only with its settings: it fails without them. */
export function vendorPlugins(displayName: string): Plugin[] {
  const { APPSFLYER_DEV_KEY, BATCH_API_KEY, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN, GOOGLE_SERVICES_FILE } =
    phoneSettings;
  const { BRANCH_API_KEY } = readAppSettings('');
  const pushKeys = { iosApiKey: realPushKey(BATCH_API_KEY?.ios), androidApiKey: realPushKey(BATCH_API_KEY?.android) };

  const plugins: Plugin[] = [
    ['expo-tracking-transparency', { userTrackingPermission: trackingReason }],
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
  ];
  // An iPhone draws its system's own map, which takes no key.
  if (phoneSettings.GOOGLE_API_KEY) {
    plugins.push(['react-native-maps', { androidGoogleMapsApiKey: phoneSettings.GOOGLE_API_KEY }]);
  }
  if (GOOGLE_SERVICES_FILE) {
    plugins.push(
      '@react-native-firebase/app',
      '@react-native-firebase/analytics',
      '@react-native-firebase/crashlytics',
    );
  }
  if (pushKeys.iosApiKey || pushKeys.androidApiKey) {
    // A message that arrives during the start is held until the app asks for it.
    plugins.push(['@batch.com/react-native-plugin', { ...pushKeys, enableDoNotDisturb: true }]);
  }
  if (FACEBOOK_APP_ID && FACEBOOK_CLIENT_TOKEN) {
    plugins.push([
      'react-native-fbsdk-next',
      {
        appID: FACEBOOK_APP_ID,
        clientToken: FACEBOOK_CLIENT_TOKEN,
        displayName,
        scheme: `fb${FACEBOOK_APP_ID}`,
        iosUserTrackingPermission: trackingReason,
        // The app starts the service itself, once it has the customer's consent.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
      },
    ]);
  }
  if (BRANCH_API_KEY) plugins.push(['@config-plugins/react-native-branch', { apiKey: BRANCH_API_KEY }]);
  if (APPSFLYER_DEV_KEY) plugins.push('react-native-appsflyer');
  return plugins;
}

import path from 'node:path';

import { withStaticPlugin, type ExportedConfig } from 'expo/config-plugins';

import { phoneSettings } from '../../src/config/phoneSettings.native';
import { hasPushService } from '../../src/config/phoneSettingsShape';
import { readAppSettings, readSettings } from '../../src/config/settings';
import { permissionTexts } from './permissionTexts';

type Plugin = string | [name: string, options: object];

const systems = ['ios', 'android'] as const;
type System = (typeof systems)[number];

const { APPSFLYER_DEV_KEY, BATCH_API_KEY, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN, GOOGLE_API_KEY } = phoneSettings;
const { BRANCH_API_KEY } = readAppSettings('');
const { LINK_DOMAIN } = readSettings('');

const cloudSystems = systems.filter(system => phoneSettings.GOOGLE_SERVICES_FILE?.[system]);
const pushSystems = systems.filter(system => hasPushService(phoneSettings, system));

/**
 * Whether the iOS project needs frameworks. The app delegate calls these libraries, and Swift finds them only as
 * frameworks.
 */
export const needsFrameworks = [...cloudSystems, ...pushSystems].includes('ios');

/** Whether a service of this build reads Android's advertising id. */
export const hasTrackingVendor = Boolean(
  APPSFLYER_DEV_KEY || BRANCH_API_KEY || FACEBOOK_APP_ID || cloudSystems.includes('android'),
);

const whereGiven = (...settings: unknown[]) => (settings.every(Boolean) ? systems : []);

/**
 * The vendors' plugins, each with the systems whose project it may change. Without its settings a plugin would break
 * the project.
 */
const vendorPlugins = (displayName: string): [Plugin, readonly System[]][] => [
  // Without Swift packages, the vendor's packages share one copy of its library. With them, each would bring its own.
  [['@react-native-firebase/app', { ios: { disableSPM: true } }], cloudSystems],
  ['@react-native-firebase/analytics', cloudSystems],
  ['@react-native-firebase/crashlytics', cloudSystems],
  [
    [
      '@batch.com/react-native-plugin',
      // With this, a message that arrives during the start waits until the app asks for it.
      { iosApiKey: BATCH_API_KEY?.ios, androidApiKey: BATCH_API_KEY?.android, enableDoNotDisturb: true },
    ],
    pushSystems,
  ],
  [
    [
      'react-native-fbsdk-next',
      {
        appID: FACEBOOK_APP_ID,
        clientToken: FACEBOOK_CLIENT_TOKEN,
        displayName,
        scheme: `fb${FACEBOOK_APP_ID}`,
        iosUserTrackingPermission: permissionTexts.en.NSUserTrackingUsageDescription,
        // The app starts the service itself, after the customer has agreed.
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
      },
    ],
    whereGiven(FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN),
  ],
  [
    [
      '@config-plugins/react-native-branch',
      { apiKey: BRANCH_API_KEY, ...(LINK_DOMAIN && { iosUniversalLinkDomains: [LINK_DOMAIN] }) },
    ],
    whereGiven(BRANCH_API_KEY),
  ],
  ['react-native-appsflyer', whereGiven(APPSFLYER_DEV_KEY)],
  // An iPhone shows Apple's own map, which needs no key.
  [['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_API_KEY }], whereGiven(GOOGLE_API_KEY)],
];

/** Applies a plugin, but keeps its changes only for the `wanted` systems. A plugin always changes both projects. */
function apply(config: ExportedConfig, plugin: Plugin, wanted: readonly System[]): ExportedConfig {
  if (wanted.length === 0) return config;
  const { ios, android } = config.mods ?? {};
  const projectRoot = path.join(__dirname, '../..');
  const draft: ExportedConfig = {
    ...config,
    mods: { ios: { ...ios }, android: { ...android } },
    // Plugins that consist of other plugins look them up from this folder. Expo sets it only later.
    _internal: { projectRoot },
  };
  const { _internal, ...applied }: ExportedConfig = withStaticPlugin(draft, { plugin });
  return {
    ...applied,
    mods: {
      ios: wanted.includes('ios') ? applied.mods?.ios : ios,
      android: wanted.includes('android') ? applied.mods?.android : android,
    },
  };
}

export const withVendors = (config: ExportedConfig) =>
  vendorPlugins(config.name).reduce((before, [plugin, wanted]) => apply(before, plugin, wanted), config);

import { cpSync } from 'node:fs';
import path from 'node:path';

import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest, withDangerousMod } from 'expo/config-plugins';

import { phoneSettings } from '../../src/config/phoneSettings.native';
import { hasPushService } from '../../src/config/phoneSettingsShape';

const NAME = 'notification_icon';

/** Adds the icon of push messages. Without it, Android shows a plain square. */
export function withNotificationIcon(config: ExpoConfig): ExpoConfig {
  if (!hasPushService(phoneSettings, 'android')) return config;

  const named = withAndroidManifest(config, mod => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      application,
      'com.batch.android.push.smallicon',
      `@drawable/${NAME}`,
      'resource',
    );
    return mod;
  });
  return withDangerousMod(named, [
    'android',
    mod => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      cpSync(
        path.join(projectRoot, 'resources/app/notification-icon.png'),
        path.join(platformProjectRoot, `app/src/main/res/drawable-xxxhdpi/${NAME}.png`),
      );
      return mod;
    },
  ]);
}

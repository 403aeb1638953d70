import { readFileSync, writeFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, IOSConfig, withAndroidManifest, withFinalizedMod, withMainActivity } from 'expo/config-plugins';

/** Only the toolkit's error overlay draws over other apps, and the debug build's own manifest allows it that. */
const DEBUG_PERMISSION = 'android.permission.SYSTEM_ALERT_WINDOW';

const mendManifest = (config: ExpoConfig) =>
  withAndroidManifest(config, mod => {
    const { manifest } = mod.modResults;
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // The attribution library has backup rules too. With those, what the app stores would go into cloud backups.
    Object.assign(application.$, { 'tools:replace': 'android:fullBackupContent,android:dataExtractionRules' });
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== DEBUG_PERMISSION,
    );
    return mod;
  });

/** The push vendor's plugin still writes a parameter that may be null. */
const mendMainActivity = (config: ExpoConfig) =>
  withMainActivity(config, mod => {
    mod.modResults.contents = mod.modResults.contents.replace(
      'onNewIntent(intent: Intent?)',
      'onNewIntent(intent: Intent)',
    );
    return mod;
  });

/** Two plugins add to this header. The first one's comment has no line end, and would swallow the second one's import. */
const mendBridgingHeader = (config: ExpoConfig) =>
  withFinalizedMod(config, [
    'ios',
    mod => {
      const { projectRoot, projectName } = mod.modRequest;
      const header = `${IOSConfig.Paths.getSourceRoot(projectRoot)}/${projectName}-Bridging-Header.h`;
      writeFileSync(header, readFileSync(header, 'utf8').replace(/(?<=.)#import/g, '\n#import'));
      return mod;
    },
  ]);

/** What the packages' own plugins leave wrong. Wrapped around the config, it runs after them. */
export const withMends = (config: ExpoConfig) => mendBridgingHeader(mendMainActivity(mendManifest(config)));

import { readFileSync, writeFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';
import { AndroidConfig, IOSConfig, withAndroidManifest, withFinalizedMod, withMainActivity } from 'expo/config-plugins';

import { addAfter } from './sources';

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

/** Whoever reopens a closed app from the recent apps hasn't followed its last link again. */
const DROP_OLD_LINK = `    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory) intent.data = null`;

const mendMainActivity = (config: ExpoConfig) =>
  withMainActivity(config, mod => {
    // The push vendor's plugin still writes a parameter that may be null.
    const source = mod.modResults.contents.replace('onNewIntent(intent: Intent?)', 'onNewIntent(intent: Intent)');
    mod.modResults.contents = addAfter(source, /override fun onCreate\(.*\{/, DROP_OLD_LINK);
    return mod;
  });

/**
 * Where the deep-link package is linked, the app delegate finds one of its types only through this header. It always is,
 * but its plugin, which adds the import, runs only with a key. That plugin's comment has no line end, either, and would
 * swallow the next plugin's import.
 */
const mendBridgingHeader = (config: ExpoConfig) =>
  withFinalizedMod(config, [
    'ios',
    mod => {
      const { projectRoot, projectName } = mod.modRequest;
      const header = `${IOSConfig.Paths.getSourceRoot(projectRoot)}/${projectName}-Bridging-Header.h`;
      const separated = readFileSync(header, 'utf8').replace(/(?<=.)#import/g, '\n#import');
      writeFileSync(header, addAfter(separated, /$/, '#import <React/RCTBridge.h>'));
      return mod;
    },
  ]);

/** What the packages' own plugins leave wrong. Wrapped around the config, it runs after them. */
export const withMends = (config: ExpoConfig) => mendBridgingHeader(mendMainActivity(mendManifest(config)));

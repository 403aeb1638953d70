import { readFileSync, writeFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withFinalizedMod,
  withMainActivity,
  withXcodeProject,
} from 'expo/config-plugins';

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

/**
 * Android hands over the link of the first start again when the app is reopened from the recent apps, and when it makes
 * the window anew.
 */
const DROP_OLD_LINK = `    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory || savedInstanceState != null) intent.data = null`;

/**
 * The start and the deep-link service read a link from the activity's intent. One that is tapped after Android has ended
 * the process comes as a new intent before the first resume: no script hears of it yet, and the deep-link service would
 * end the app.
 */
const KEEP_NEW_LINK = `    setIntent(intent)
    if (hasResumed) super.onNewIntent(intent)`;

const REMEMBER_RESUME = `  companion object {
    /** Whether this process has shown the app before. */
    private var hasResumed = false
  }

  override fun onResume() {
    super.onResume()
    hasResumed = true
  }
`;

const HEAR_NEW_LINK = `  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
  }
`;

const mendMainActivity = (config: ExpoConfig) =>
  withMainActivity(config, mod => {
    // The push vendor's plugin still writes a parameter that may be null.
    const given = mod.modResults.contents.replace('onNewIntent(intent: Intent?)', 'onNewIntent(intent: Intent)');
    const hearing = given.includes('fun onNewIntent(')
      ? given
      : addAfter(given, /class MainActivity .*\{/, HEAR_NEW_LINK);
    const keeping = hearing.replace(/^ *super\.onNewIntent\(intent\)/m, KEEP_NEW_LINK);
    const remembering = addAfter(keeping, /class MainActivity .*\{/, REMEMBER_RESUME);
    mod.modResults.contents = addAfter(remembering, /override fun onCreate\(.*\{/, DROP_OLD_LINK);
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

/**
 * On an iPhone the deep-link service tells the link that starts the app only once, and would do so before the script
 * listens. With this setting it waits for the script.
 */
const mendDeepLinks = (config: ExpoConfig) =>
  withXcodeProject(config, mod => {
    const { platformProjectRoot, projectName = '' } = mod.modRequest;
    const filepath = `${projectName}/branch.json`;
    writeFileSync(`${platformProjectRoot}/${filepath}`, JSON.stringify({ deferInitForPluginRuntime: true }));
    if (!mod.modResults.hasFile(filepath)) {
      IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath,
        groupName: projectName,
        project: mod.modResults,
        isBuildFile: true,
      });
    }
    return mod;
  });

/** What the packages' own plugins leave wrong. Wrapped around the config, it runs after them. */
export const withMends = (config: ExpoConfig) =>
  mendDeepLinks(mendBridgingHeader(mendMainActivity(mendManifest(config))));

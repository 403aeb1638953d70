import { readFileSync, writeFileSync } from 'node:fs';

import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  IOSConfig,
  withAndroidManifest,
  withAppDelegate,
  withFinalizedMod,
  withMainActivity,
  withXcodeProject,
} from 'expo/config-plugins';

import { addAfter } from './sources';

/**
 * Only React Native's error overlay draws over other apps. The debug build's own manifest still asks for this
 * permission.
 */
const DEBUG_PERMISSION = 'android.permission.SYSTEM_ALERT_WINDOW';

const mendManifest = (config: ExpoConfig) =>
  withAndroidManifest(config, mod => {
    const { manifest } = mod.modResults;
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    // The attribution library has backup rules too. If its rules won, cloud backups would contain what the app stores.
    Object.assign(application.$, { 'tools:replace': 'android:fullBackupContent,android:dataExtractionRules' });
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      ({ $ }) => $['android:name'] !== DEBUG_PERMISSION,
    );
    return mod;
  });

/** A link that contains this holds a token, which no vendor may get. */
const SECRET = 'token=';

/**
 * When the customer reopens the app from the recent apps, or Android recreates the window, Android passes the link of
 * the first start again. This drops it.
 */
const DROP_OLD_LINK = `    val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (isFromHistory || savedInstanceState != null) intent.data = null
    hideSecretLink(intent)`;

/**
 * The app's start and the deep-link service read a link from the activity's intent. If the customer taps a link after
 * Android has ended the process, the link comes as a new intent before the first resume. No script listens at that
 * time, and the deep-link service would crash the app. So this only keeps the intent.
 */
const KEEP_NEW_LINK = `    hideSecretLink(intent)
    setIntent(intent)
    if (hasResumed) super.onNewIntent(intent)`;

const MEMBERS = `  companion object {
    /** Whether this process has shown the app before. */
    private var hasResumed = false
  }

  override fun onResume() {
    super.onResume()
    hasResumed = true
  }

  /**
   * Marks a link that holds a token, such as the mailed link for a new password, as used. The services for deep links
   * and attribution would send it to their makers, but skip a link that has their mark. The app itself still gets it.
   */
  private fun hideSecretLink(intent: android.content.Intent) {
    if (intent.dataString?.contains("${SECRET}") != true) return
    intent.putExtra("branch_used", true)
    intent.putExtra("af_consumed", System.currentTimeMillis())
  }

  /** Android's scroll view fails when a second finger leaves it, if it hasn't seen the whole gesture. */
  override fun dispatchTouchEvent(event: android.view.MotionEvent): Boolean =
    try {
      super.dispatchTouchEvent(event)
    } catch (error: IllegalArgumentException) {
      if (error.message?.contains("pointerIndex") != true) throw error
      true
    }
`;

const HEAR_NEW_LINK = `  override fun onNewIntent(intent: android.content.Intent) {
    super.onNewIntent(intent)
  }
`;

const mendMainActivity = (config: ExpoConfig) =>
  withMainActivity(config, mod => {
    // The push vendor's plugin still declares the parameter as nullable.
    const given = mod.modResults.contents.replace('onNewIntent(intent: Intent?)', 'onNewIntent(intent: Intent)');
    const hearing = given.includes('fun onNewIntent(')
      ? given
      : addAfter(given, /class MainActivity .*\{/, HEAR_NEW_LINK);
    const keeping = hearing.replace(/^ *super\.onNewIntent\(intent\)/m, KEEP_NEW_LINK);
    const complete = addAfter(keeping, /class MainActivity .*\{/, MEMBERS);
    mod.modResults.contents = addAfter(complete, /override fun onCreate\(.*\{/, DROP_OLD_LINK);
    return mod;
  });

/**
 * Passes links that hold a token only to React Native. The deep-link service keeps a link even if its own filter matches
 * it, and sends it with its next request.
 */
const mendAppDelegate = (config: ExpoConfig) =>
  withAppDelegate(config, mod => {
    const hidden = addAfter(
      mod.modResults.contents,
      /open url: URL,[^{]*\{/,
      `    if url.absoluteString.contains("${SECRET}") {
      return RCTLinkingManager.application(app, open: url, options: options)
    }`,
    );
    mod.modResults.contents = addAfter(
      hidden,
      /continue userActivity: NSUserActivity,[^{]*\{/,
      `    if userActivity.webpageURL?.absoluteString.contains("${SECRET}") == true {
      return RCTLinkingManager.application(application, continue: userActivity, restorationHandler: restorationHandler)
    }`,
    );
    return mod;
  });

/**
 * The app delegate needs this import, because the deep-link package refers to one of its types. The package is always
 * linked, but its plugin, which adds the import, runs only when there is a key. That plugin's comment also has no line
 * end and would swallow the next plugin's import, so this separates the two.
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
 * On an iPhone the deep-link service reports the link that starts the app only once, which would be before the script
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

/** Corrects what the packages' own plugins get wrong. It must wrap the config, so that it runs after them. */
export const withMends = (config: ExpoConfig) =>
  mendDeepLinks(mendBridgingHeader(mendAppDelegate(mendMainActivity(mendManifest(config)))));

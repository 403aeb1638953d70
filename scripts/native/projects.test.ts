// Generates the native projects and reads them. The phone makers' tools would find these faults only late in a long
// build.
import { execFile } from 'node:child_process';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { promisify } from 'node:util';

import expoVersions from 'expo/bundledNativeModules.json';

import { dependencies, expo } from '../../package.json';
import { RETURN_ADDRESS } from '../../src/device/vendors/payment/cardPage';
import { buildNumber } from './buildNumber';
import { checkEnvironmentStamp } from './environmentStamp';
import { permissionTexts } from './permissionTexts';

type System = 'ios' | 'android';

const root = path.join(__dirname, '../..');
const scratch = mkdtempSync(path.join(tmpdir(), 'native-'));

const serviceFiles = {
  'GoogleService-Info.plist':
    '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.example.1</string></dict></plist>',
  'google-services.json': '{}',
  'agconnect-services.json': '{}',
};

const everySetting = {
  ENVIRONMENT: 'prod',
  HOST_PROD: 'https://platform.example',
  LINK_DOMAIN: 'go.example',
  DEEPLINK_URL: 'https://app.example',
  GOOGLE_API_KEY: 'maps-key',
  GOOGLE_SERVICES_FILE_IOS: path.join(scratch, 'GoogleService-Info.plist'),
  GOOGLE_SERVICES_FILE_ANDROID: path.join(scratch, 'google-services.json'),
  HUAWEI_SERVICES_FILE: path.join(scratch, 'agconnect-services.json'),
  BATCH_API_KEY_IOS: 'push-ios',
  BATCH_API_KEY_ANDROID: 'push-android',
  APPSFLYER_DEV_KEY: 'attribution-key',
  FACEBOOK_APP_ID: '123',
  FACEBOOK_CLIENT_TOKEN: 'events-token',
  BRANCH_API_KEY: 'links-key',
};

const setups = {
  plain: {},
  full: everySetting,
  withoutAndroidServices: { ...everySetting, GOOGLE_SERVICES_FILE_ANDROID: '' },
};
type Setup = keyof typeof setups;

const run = async (args: string[], cwd: string, env = process.env) =>
  (await promisify(execFile)(process.execPath, args, { cwd, env, maxBuffer: 1e8 })).stdout;

/** Generates the projects in a folder of their own, so that the developer's native projects stay as they are. */
async function generate(setup: Setup) {
  const project = path.join(scratch, setup);
  // These two are copied, not linked: Expo writes to the first, and the second looks for files beside itself.
  for (const name of ['package.json', 'react-native.config.js'])
    cpSync(path.join(root, name), path.join(project, name));
  for (const name of ['node_modules', 'app.config.ts', 'tsconfig.json', 'scripts', 'src', 'resources']) {
    symlinkSync(path.join(root, name), path.join(project, name));
  }
  const inherited = Object.entries(process.env).filter(([name]) => !/^(EXPO_PUBLIC_.*|NODE_ENV)$/.test(name));
  const given = Object.entries(setups[setup]).map(([name, value]) => [`EXPO_PUBLIC_${name}`, value]);
  const env = { ...Object.fromEntries([...inherited, ...given]), CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  await run([path.join(root, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install'], project, env);
}

const read = (setup: Setup, file: string) => readFileSync(path.join(scratch, setup, file), 'utf8');

interface LinkedPackage {
  /** Set on iOS. */
  podspecPath?: string;
  /** Set on Android. */
  sourceDir?: string;
  packageInstance?: string;
}

const autolinking = (setup: Setup, command: string, platform: string) =>
  run(
    [
      '--eval',
      "require('expo/bin/autolinking')",
      'expo-modules-autolinking',
      command,
      '--json',
      '--platform',
      platform,
    ],
    path.join(scratch, setup),
  );

async function linkedPackages(system: System, setup: Setup = 'full') {
  const linked: { dependencies: Record<string, { platforms: Partial<Record<System, LinkedPackage>> }> } = JSON.parse(
    await autolinking(setup, 'react-native-config', system),
  );
  return Object.values(linked.dependencies).map(({ platforms }) => platforms[system] ?? {});
}

beforeAll(async () => {
  for (const [name, text] of Object.entries(serviceFiles)) writeFileSync(path.join(scratch, name), text);
  await Promise.all([generate('plain'), generate('full'), generate('withoutAndroidServices')]);
}, 300_000);

afterAll(() => rmSync(scratch, { recursive: true, force: true }));

const delegate = 'ios/Zorbik/AppDelegate.swift';
const bridgingHeader = 'ios/Zorbik/Zorbik-Bridging-Header.h';
const infoPlist = 'ios/Zorbik/Info.plist';
const entitlements = 'ios/Zorbik/Zorbik.entitlements';
const manifest = 'android/app/src/main/AndroidManifest.xml';
const activity = 'android/app/src/main/java/app/zorbik/dev/MainActivity.kt';
const application = activity.replace('Activity', 'Application');
const appBuild = 'android/app/build.gradle';

test.each(['plain', 'full'] as const)("the %s Android project lets the secure store's backup rules win", setup => {
  const [element] = /<application .*>/.exec(read(setup, manifest)) ?? [];
  expect(element).toContain('tools:replace="android:fullBackupContent,android:dataExtractionRules"');
  expect(element).toContain('android:fullBackupContent="@xml/secure_store_backup_rules"');
  expect(element).toContain('android:dataExtractionRules="@xml/secure_store_data_extraction_rules"');
});

test.each(['plain', 'full'] as const)('the %s Android app keeps a link until the start that the link causes', setup => {
  const source = read(setup, activity);
  const [before] = source.split('super.onCreate(');
  expect(before).toMatch(/^ *if \(isFromHistory \|\| savedInstanceState != null\) intent\.data = null$/m);
  expect(
    source.match(/fun onNewIntent\(.*\) \{[^}]*?^ *setIntent\(intent\)\n *if \(hasResumed\) super\./gm),
  ).toHaveLength(1);
});

test.each(['plain', 'full'] as const)('the %s project gives links with a token to no vendor', setup => {
  const source = read(setup, activity);
  expect(source).toMatch(/fun onCreate\([^}]*hideSecretLink\(intent\)[^}]*super\.onCreate/);
  expect(source).toMatch(/fun onNewIntent\([^}]*hideSecretLink\(intent\)[^}]*super\.onNewIntent/);

  const methods = read(setup, delegate).split('public override func ').slice(2);
  expect(methods).toHaveLength(2);
  for (const method of methods) {
    // The guard comes first, so it runs before what the vendors' plugins add.
    expect(method).toMatch(/^[^{]*\{\s*if .*\.contains\("token="\).* \{\s*return RCTLinkingManager\./);
  }
});

test("the app-events service doesn't start before the customer has agreed", async () => {
  const { modules }: { modules: { packageName: string; appDelegateSubscribers: string[] }[] } = JSON.parse(
    await autolinking('full', 'resolve', 'apple'),
  );
  const startedWithTheApp = modules.filter(({ appDelegateSubscribers }) => appDelegateSubscribers.length > 0);
  expect(startedWithTheApp.map(({ packageName }) => packageName)).not.toContain('react-native-fbsdk-next');
  expect(read('full', infoPlist)).toMatch(/<key>FacebookAutoInitEnabled<\/key>\s*<false\/>/);
  expect(read('full', manifest)).toContain('"com.facebook.sdk.AutoInitEnabled" android:value="false"');
});

test.each(['plain', 'full'] as const)('the %s Android app sends a write whole and once, and keeps no answer', setup => {
  const [before] = read(setup, application).split('loadReactNative(this)');
  expect(before).toMatch(/^ *velmora\.setNetworkClient\(\)$/m);
  const client = read(setup, 'android/app/src/main/java/velmora/NetworkClient.kt');
  expect(client).toMatch(/^package velmora$/m);
  expect(client).toMatch(/connections\.evictAll\(\)\n *chain\.proceed\(.*SentOnce\(body\)/);
  expect(client).toContain('override fun isOneShot() = true');
  // A ping that waits behind a photo would end the upload.
  expect(client).toContain('.protocols(listOf(Protocol.HTTP_1_1))');
  expect(client).not.toContain('.pingInterval(');
  // Given a context, React Native's builder adds a cache on the disk.
  expect(client).toContain('OkHttpClientProvider.createClientBuilder()');
  expect(client).not.toContain('.cache(');
});

test('Android can ask the customer a second question while it installs an eSIM', () => {
  const file = 'android/src/main/java/com/reactnativesimcardsmanager/SimCardsManagerModule.java';
  const source = readFileSync(path.join(root, 'node_modules/react-native-sim-cards-manager', file), 'utf8');
  // If this intent held the first question, Android would keep it, and the customer would never see the second.
  expect(source).toMatch(/RESOLUTION_REQUEST_CODE,\s*new Intent\(ACTION_DOWNLOAD_SUBSCRIPTION\)\.setPackage\(/);
});

test("an iPhone's deep-link service waits for the script before it reports the link that starts the app", () => {
  expect(JSON.parse(read('full', 'ios/Zorbik/branch.json'))).toEqual({ deferInitForPluginRuntime: true });
  expect(read('full', 'ios/Zorbik.xcodeproj/project.pbxproj')).toMatch(
    /^\s*\w+ \/\* branch\.json in Resources \*\/,$/m,
  );
});

test("a phone whose language is written from right to left doesn't mirror the layout", () => {
  expect(read('plain', 'android/app/src/main/res/values/strings.xml')).toMatch(
    /"ExpoLocalization_supportsRTL".*>false</,
  );
  expect(read('plain', infoPlist)).toMatch(/<key>ExpoLocalization_supportsRTL<\/key>\s*<false\/>/);
});

test('Android breaks lines by the widths that React Native has measured', () => {
  const styles = read('plain', 'android/app/src/main/res/values/styles.xml');
  const [, textStyle] = /<style name="AppTheme"[^]*?"android:textViewStyle">@style\/(\w+)</.exec(styles) ?? [];
  expect(styles).toMatch(
    new RegExp(
      `<style name="${textStyle}" parent="Widget.AppCompat.TextView">\\s*<item name="android:useBoundsForWidth"[^>]*>false<`,
    ),
  );
});

test('the App Store finds each text and answer that it asks for', () => {
  for (const [key, text] of Object.entries(permissionTexts.en)) {
    expect(read('plain', infoPlist)).toContain(`<key>${key}</key>\n    <string>${text}</string>`);
    expect(read('plain', 'ios/Zorbik/Supporting/ms.lproj/InfoPlist.strings')).toContain(`${key} = `);
  }
  expect(read('plain', infoPlist)).toMatch(/<key>ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/);
});

test('the library for pictures is compiled, because its ready-made copy has no privacy manifest', async () => {
  const { configuration }: { configuration: unknown } = JSON.parse(await autolinking('plain', 'resolve', 'apple'));
  expect(configuration).toEqual({ buildFromSource: ['expo-image-manipulator'] });
});

test('Google Play finds no permission that needs a reason, and no advertising id without a vendor that reads it', () => {
  const removed = (setup: Setup) =>
    read(setup, manifest)
      .match(/(?<=permission\.)\w+(?=" tools:node="remove")/g)
      ?.join();
  expect(removed('plain')).toBe('READ_MEDIA_IMAGES,READ_MEDIA_VIDEO,AD_ID');
  expect(removed('full')).toBe('READ_MEDIA_IMAGES,READ_MEDIA_VIDEO');
});

test('a release is signed with the upload key, if there is one', () => {
  const [, types = ''] = read('plain', appBuild).split('buildTypes {');
  const [debug = '', release = ''] = types.split(/^ *release \{$/m);
  expect(debug).not.toContain('signingConfigs.release');
  // Gradle goes by the last line.
  expect(release).toMatch(
    /signingConfigs\.debug\n *if \(project\.hasProperty\('UPLOAD_STORE_FILE'\)\) signingConfig signingConfigs\.release$/m,
  );
});

test('each upload has a higher number than those before, and both stores get the same', () => {
  const numbers = [
    buildNumber('1.0.0', '0'),
    buildNumber('1.0.0', '1'),
    buildNumber('1.0.1', '0'),
    buildNumber('1.1.0'),
  ];
  expect(numbers).toEqual([1000000, 1000001, 1000100, 1010000]);
  expect(() => buildNumber('1.0.100')).toThrow('"1.0.100"');
  expect(() => buildNumber('1.0.0', '100')).toThrow('"100"');

  const [number] = /(?<=versionCode )\d+/.exec(read('plain', appBuild)) ?? [];
  expect(Number(number)).toBe(buildNumber());
  expect(read('plain', infoPlist)).toMatch(new RegExp(`<key>CFBundleVersion</key>\\s*<string>${number}<`));
});

test.each([
  ['export:embed --entry-file index.ts --platform ios --dev false', 'ios'],
  ['export:embed --platform android', 'android'],
  ['run:ios --configuration Release', 'ios'],
])('a project for "prod" refuses the script of another environment (%s)', (command, system) => {
  const check = (setup: Setup) => () => checkEnvironmentStamp(command.split(' '), path.join(scratch, setup));
  expect(check('full')).toThrow(`The ${system} project was generated for "prod"`);
  expect(check('plain')).not.toThrow();
});

test('only debug builds may draw over other apps', () => {
  expect(read('plain', manifest)).not.toContain('SYSTEM_ALERT_WINDOW');
  expect(read('plain', manifest.replace('main', 'debug'))).toContain('SYSTEM_ALERT_WINDOW');
});

test.each([
  [delegate, /^import FirebaseCore$/m],
  [delegate, /^FirebaseApp\.configure\(\)$/m],
  [delegate, /^import RNBatchPush$/m],
  [delegate, /^ *RNBatch\.start\(\)$/m],
  [delegate, /^ *AppsFlyerAttribution\.shared\(\)\.handleOpen\(url, options: options\)$/m],
  [bridgingHeader, /^#import <RNAppsFlyer\.h>$/m],
  [infoPlist, /<string>push-ios</],
  [infoPlist, /<string>links-key</],
  [infoPlist, /<string>events-token</],
  [entitlements, /<string>applinks:go\.example<\/string>\s*<string>applinks:app\.example</],
  // With these two, the packages share one copy of the cloud vendor's library, and the delegate can import it.
  ['ios/Podfile', /^\$RNFirebaseDisableSPM = true$/m],
  ['ios/Podfile.properties.json', /"ios\.useFrameworks": "static"/],
  [activity, /^ *override fun onNewIntent\(intent: Intent\) \{$/m],
  [application, /^ *RNBatchModule\.initialize\(this\)$/m],
  [appBuild, /"BATCH_API_KEY", "push-android"/],
  [appBuild, /^apply plugin: 'com\.google\.gms\.google-services'$/m],
  [appBuild, /^apply plugin: "com\.android\.application"\napply plugin: "com\.huawei\.agconnect"$/m],
  // Huawei's build step reads the version in this line.
  ['android/build.gradle', /^ *classpath\('com\.android\.tools\.build:gradle:\d+\.\d+\.\d+'\)$/m],
  [manifest, /android:name="com\.google\.android\.geo\.API_KEY" android:value="maps-key"/],
  [manifest, /android:name="com\.batch\.android\.push\.smallicon" android:resource="@drawable\/notification_icon"/],
  [manifest, /android:name="io\.branch\.sdk\.BranchKey" android:value="links-key"/],
  [manifest, /android:host="go\.example"\/>/],
  [manifest, /android:host="app\.example" android:pathPrefix="\/assets\/index\.html"\/>/],
])('with the settings, and only then, %s has %s', (file, line) => {
  expect(read('full', file)).toMatch(line);
  expect(read('plain', file)).not.toMatch(line);
});

test("without the cloud vendor's file Android gets no push service, which would add an old library of that vendor", () => {
  expect(read('withoutAndroidServices', appBuild)).not.toMatch(/batch|firebase/i);
  expect(read('withoutAndroidServices', activity)).not.toContain('Batch');
  expect(read('withoutAndroidServices', delegate)).toContain('RNBatch.start()');
});

test('the address to which PayPal returns opens the app', () => {
  const [scheme] = RETURN_ADDRESS.split(':');
  expect(read('plain', manifest)).toContain(`<data android:scheme="${scheme}"/>`);
  expect(read('plain', infoPlist)).toContain(`<string>${scheme}</string>`);
});

test.each(['plain', 'full'] as const)('the %s iPhone app starts in a scene, without which iOS 27 ends it', setup => {
  expect(read(setup, infoPlist)).toMatch(/<key>UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate</);
  // The scene opens the window, and gets what it shows from the app delegate.
  expect(read(setup, delegate)).toMatch(/^class AppDelegate: ExpoAppDelegate, ExpoReactNativeFactoryProvider \{$/m);
  expect(read(setup, delegate)).not.toMatch(/UIWindow\(|startReactNative/);
});

test("without settings the iOS project has no entitlement, so a simulator's build needs no certificate", () => {
  expect(read('plain', entitlements)).not.toContain('<key>');
});

test.each(['plain', 'full'] as const)(
  'the %s app delegate still finds all its types when the deep-link package is linked',
  setup => {
    expect(read(setup, delegate)).toContain('for bridge: RCTBridge');
    expect(read(setup, bridgingHeader)).toMatch(/^#import <React\/RCTBridge\.h>$/m);
  },
);

function podsOfReactNative() {
  const folder = path.join(root, 'node_modules/react-native/scripts');
  const scripts = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => name.endsWith('.rb'));
  return scripts.flatMap(
    name => readFileSync(path.join(folder, name), 'utf8').match(/(?<=pod ')[\w-]+(?=.*:path)/g) ?? [],
  );
}

test('no linked package asks for a pod that React Native does not have', async () => {
  const offered = podsOfReactNative();
  const missing = (await linkedPackages('ios')).flatMap(({ podspecPath = '' }) => {
    const podspec = readFileSync(podspecPath, 'utf8')
      // React Native has this function, so the other branch never runs.
      .replace(/^( *)if .*install_modules_dependencies[^]*?^\1else$[^]*?^\1end$/gm, '');
    const asked = podspec.match(/(?<=\.dependency +['"])(React|RCT)[\w-]*/g) ?? [];
    return asked.filter(pod => !offered.includes(pod)).map(pod => `${path.basename(podspecPath)}: ${pod}`);
  });
  expect(offered).toContain('React-Core');
  expect(missing).toEqual([]);
});

test('no linked pod that uses React Native is built as a framework', async () => {
  const withoutCore = (await linkedPackages('ios')).flatMap(({ podspecPath = '' }) => {
    const podspec = readFileSync(podspecPath, 'utf8');
    const usesReact = /install_modules_dependencies|\.dependency +['"]React/.test(podspec);
    // Expo looks at the pod itself, not at its parts.
    const isFoundByExpo = /^ *(s\.dependency +['"]React-Core|install_modules_dependencies\(s\))/m.test(podspec);
    return usesReact && !isFoundByExpo ? [path.basename(podspecPath, '.podspec')] : [];
  });
  const properties: Record<string, string> = JSON.parse(read('full', 'ios/Podfile.properties.json'));
  expect(JSON.parse(properties['ios.forceStaticLinking'] ?? '')).toEqual(withoutCore);
});

const dropped =
  /\bjcenter\(\)|apply plugin: ['"]maven['"]|^\s*(compile|provided)\b[ (]['"]|^\s*(project\.)?(exec|javaexec) \{|\barchivesBaseName\b|org\.gradle\.util\.VersionNumber/gm;

test("no linked package's build file calls a function that Gradle has removed", async () => {
  const linked = await linkedPackages('android');
  const calls = linked.flatMap(({ sourceDir = '' }) => {
    const file = path.join(sourceDir, 'build.gradle');
    return (readFileSync(file, 'utf8').match(dropped) ?? []).map(call => `${file}: ${call}`);
  });
  expect(linked.map(({ sourceDir }) => sourceDir).join()).toContain('react-native-hms-map');
  expect(calls).toEqual([]);
});

/** Returns the arguments with which a class can be created, as the generated list of packages writes them. */
function argumentsOf(name: string, sourceDir: string) {
  const files = readdirSync(sourceDir, { recursive: true, encoding: 'utf8' }).filter(file => /\.(java|kt)$/.test(file));
  const sources = files.map(file => readFileSync(path.join(sourceDir, file), 'utf8'));
  return sources
    .filter(source => new RegExp(`^[\\w ]*class ${name}\\b`, 'm').test(source))
    .flatMap(source => {
      const parameters = source.match(new RegExp(`(?<=(public|class) ${name} ?\\()[^)]*`, 'g')) ?? [''];
      return parameters.map(list => list.replace(/(\w+) \w+/g, 'this.get$1()'));
    });
}

/** The libraries of React Native refuse to be compiled for an older Android. */
const OLDEST_ANDROID = 34;

/** Finds an Android version that a package sets itself instead of using the project's. */
const ownAndroid = /^[ "]*compileSdk(?:Version)?\b(?!.*['"]compileSdkVersion['"])[^\d\n]*(\d+)/gm;

test.each(['plain', 'full', 'withoutAndroidServices'] as const)(
  'the %s Android project can create each linked package, and compiles it for an Android that is new enough',
  async setup => {
    const linked = await linkedPackages('android', setup);
    const faults = linked.flatMap(({ sourceDir = '', packageInstance = '' }) => {
      const refused = [...packageInstance.matchAll(/new [\w.]*?(\w+)\((.*)\)/g)].filter(
        ([, name = '', given = '']) => !argumentsOf(name, sourceDir).includes(given),
      );
      const settings = ['build.gradle', '../package.json'].map(file =>
        readFileSync(path.join(sourceDir, file), 'utf8'),
      );
      const tooOld = [...settings.join('\n').matchAll(ownAndroid)].filter(([, own]) => Number(own) < OLDEST_ANDROID);
      return [...refused, ...tooOld].map(([found]) => `${sourceDir}: ${found.trim()}`);
    });
    expect(faults).toEqual([]);
    // The push package crashes an app that has no key for it.
    const hasPush = linked.some(({ sourceDir }) => sourceDir?.includes('@batch.com'));
    expect(hasPush).toBe(setup === 'full');
  },
);

test('each native library has the version that Expo expects, but for its last number and known exceptions', () => {
  const minor = (version: string) => /\d+\.\d+/.exec(version)?.[0];
  const expected: Record<string, string | undefined> = expoVersions;
  const checked = Object.keys(dependencies).filter(name => !expo.install.exclude.includes(name));
  const differing = checked.flatMap(name => {
    const manifest: { version: string } = JSON.parse(
      readFileSync(path.join(root, 'node_modules', name, 'package.json'), 'utf8'),
    );
    const wanted = expected[name];
    return wanted && minor(wanted) !== minor(manifest.version) ? [`${name} ${manifest.version}, not ${wanted}`] : [];
  });
  expect(differing).toEqual([]);
});

import { copyFileSync, readFileSync } from 'node:fs';
import path from 'node:path';

import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle, withProjectBuildGradle } from 'expo/config-plugins';

import { serviceFiles } from './serviceFiles';
import { addAfter, mavenRepositoriesOf } from './sources';

/** The vendor's build step reads the version of the Android build tools from the build file, so write it there. */
function nameToolsVersion(source: string) {
  const reactNative = path.dirname(require.resolve('react-native/package.json'));
  const versions = readFileSync(path.join(reactNative, 'gradle/libs.versions.toml'), 'utf8');
  const [, version] = /^agp = "(.+)"/m.exec(versions) ?? [];
  if (!version) throw new Error('React Native no longer names the version of the Android build tools.');
  return source.replace("'com.android.tools.build:gradle'", `'com.android.tools.build:gradle:${version}'`);
}

/**
 * Adds the vendor's build step, which reads the service file. The step and the map come from the repository that the
 * map's package names.
 */
function setUpProject(source: string) {
  const [repository] = mavenRepositoriesOf('@hmscore/react-native-hms-map');
  const forSteps = addAfter(
    nameToolsVersion(source),
    /buildscript \{\s*repositories \{/,
    `    maven { url '${repository}' }`,
  );
  // Use other quotes here, or `addAfter` finds the line above and adds nothing.
  const forApp = addAfter(forSteps, /allprojects \{\s*repositories \{/, `    maven { url "${repository}" }`);
  return addAfter(forApp, /dependencies \{/, "    classpath('com.huawei.agconnect:agcp:1.9.3.301')");
}

const setUpApp = (source: string) =>
  addAfter(source, /apply plugin: "com\.android\.application"/, 'apply plugin: "com.huawei.agconnect"');

/**
 * Adds the map for phones with Huawei's services. `react-native.config.js` links its package if the project has the
 * service file.
 */
export function withHuaweiMap(config: ExpoConfig): ExpoConfig {
  const file = serviceFiles.huawei;
  if (!file) return config;

  const project = withProjectBuildGradle(config, mod => {
    mod.modResults.contents = setUpProject(mod.modResults.contents);
    return mod;
  });
  return withAppBuildGradle(project, mod => {
    const { projectRoot, platformProjectRoot } = mod.modRequest;
    copyFileSync(path.resolve(projectRoot, file), path.join(platformProjectRoot, 'app', 'agconnect-services.json'));
    mod.modResults.contents = setUpApp(mod.modResults.contents);
    return mod;
  });
}

import type { ExpoConfig } from 'expo/config';
import { withAppBuildGradle } from 'expo/config-plugins';

import { addAfter } from './sources';

/** Gradle reads these values from the user's own gradle.properties, so that the key isn't part of the project. */
const UPLOAD_KEY = `        release {
            if (project.hasProperty('UPLOAD_STORE_FILE')) {
                storeFile file(UPLOAD_STORE_FILE)
                storePassword UPLOAD_STORE_PASSWORD
                keyAlias UPLOAD_KEY_ALIAS
                keyPassword UPLOAD_KEY_PASSWORD
            }
        }`;

/** Signs a release with the upload key. Without one, it keeps the debug key, which the store refuses. */
export const withUploadKey = (config: ExpoConfig) =>
  withAppBuildGradle(config, mod => {
    const withKey = addAfter(mod.modResults.contents, /signingConfigs \{/, UPLOAD_KEY);
    mod.modResults.contents = addAfter(
      withKey,
      /buildTypes \{[^]*release \{[^}]*signingConfig signingConfigs\.debug/,
      "            if (project.hasProperty('UPLOAD_STORE_FILE')) signingConfig signingConfigs.release",
    );
    return mod;
  });

import { cpSync } from 'node:fs';
import path from 'node:path';

import type { ExpoConfig } from 'expo/config';
import { withMainApplication } from 'expo/config-plugins';

import { addBefore } from './sources';

/** Lets Android send each write only once (android/NetworkClient.kt). */
export const withNetworkClient = (config: ExpoConfig) =>
  withMainApplication(config, mod => {
    const { platformProjectRoot } = mod.modRequest;
    cpSync(
      path.join(__dirname, 'android/NetworkClient.kt'),
      path.join(platformProjectRoot, 'app/src/main/java/velmora/NetworkClient.kt'),
    );
    mod.modResults.contents = addBefore(
      mod.modResults.contents,
      /^ *loadReactNative\(this\)/m,
      '    velmora.setNetworkClient()',
    );
    return mod;
  });

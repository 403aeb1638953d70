import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

import { buildEnvironment } from '../../src/config/settings';

const FILE = 'environment.txt';

/** Writes into both native projects for which environment they are. */
export const withEnvironmentStamp = (config: ExpoConfig) =>
  (['ios', 'android'] as const).reduce(
    (before, system) =>
      withDangerousMod(before, [
        system,
        mod => {
          writeFileSync(path.join(mod.modRequest.platformProjectRoot, FILE), buildEnvironment);
          return mod;
        },
      ]),
    config,
  );

/**
 * Stops Xcode or Gradle from putting the script of another environment into a native project. They run with their own
 * environment variables, so settings that were only made in a shell would be missing, and a release would look for the
 * local platform.
 */
export function checkEnvironmentStamp(command = process.argv, project = process.cwd()) {
  const [, system] = /(?:export:embed .*--platform |run:)(ios|android)\b/.exec(command.join(' ')) ?? [];
  const file = path.join(project, system ?? '', FILE);
  if (!system || !existsSync(file)) return;
  const wanted = readFileSync(file, 'utf8');
  if (wanted === buildEnvironment) return;
  throw new Error(
    `The ${system} project was generated for "${wanted}", but this build has the settings of "${buildEnvironment}". ` +
      'Write the settings into the file .env, and run "npm run build".',
  );
}

import { phoneSettings } from '../src/config/phoneSettings.native';
import { buildEnvironment, givenHosts, readAppSettings, readSettings } from '../src/config/settings';

/** Stops a build that could not work, and lists the services that are off because their settings are missing. */
export function checkSettings() {
  const isPreview = process.env.EXPO_PUBLIC_PREVIEW === 'true';
  if (isPreview && buildEnvironment === 'prod') throw new Error('There is no preview of "prod".');

  const runsLocally = isPreview || buildEnvironment === 'dev' || buildEnvironment === 'devWeb';
  if (!runsLocally && !givenHosts[buildEnvironment]) {
    const variable = buildEnvironment === 'prod' ? 'EXPO_PUBLIC_HOST_PROD' : 'EXPO_PUBLIC_HOST_STAGING';
    throw new Error(`A build for "${buildEnvironment}" needs ${variable}.`);
  }

  if (buildEnvironment === 'prod' && !/^https:\/\//i.test(givenHosts.prod ?? '')) {
    throw new Error('EXPO_PUBLIC_HOST_PROD must begin with "https://": customers send it their passwords.');
  }

  // One build reads this configuration many times, also in the processes that it starts. Report only once.
  if (process.env.SETTINGS_REPORTED) return;
  process.env.SETTINGS_REPORTED = 'true';

  const local = 'http://localhost';
  const settings = { ...readSettings(local), ...readAppSettings(local), ...(!isPreview && phoneSettings) };
  const absent = Object.entries(settings).flatMap(([key, value]) => (value ? [] : [key]));
  if (absent.length > 0)
    console.warn(`Off in this "${buildEnvironment}" build, for want of a setting: ${absent.join(', ')}`);
}

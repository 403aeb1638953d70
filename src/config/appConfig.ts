import { type CommonKeys, commonKeys } from './common';
import { helpDeskUrls, type PlatformEndpoints, platformEndpoints } from './endpoints';
import { type EnvironmentName, environmentNames, isEnvironmentName } from './environmentNames';
import { overrides } from './environments';
import { paymentChannels } from './paymentChannels';
import { phoneSettings } from './phoneSettings';
import { platform } from './platform';
import { buildEnvironment, givenEndpoints, givenHosts, readAppSettings, readSettings } from './settings';

const localHost = platform.isBrowser ? location.origin : 'http://localhost:3000';

function hostOf(env: EnvironmentName): string {
  if (platform.isPreview && platform.isBrowser && env === buildEnvironment) return localHost;
  const runsLocally = env === 'dev' || env === 'devWeb' || platform.isPreview;
  return givenHosts[env] ?? (runsLocally ? localHost : '');
}

/** Removes keys without a value, as they would overwrite the values of a record combined with this one. */
function present<Keys extends object>(record: Keys): Partial<Keys> {
  const kept: Partial<Keys> = {};
  for (const key in record) if (record[key] !== undefined) kept[key] = record[key];
  return kept;
}

const { MOLPAY, GOOGLE_API_KEY, ...phoneKeys } = phoneSettings;
const { FAQ_URLS: helpDesk, ...settings } = readSettings(hostOf('dev'));

const builtSettings = present({
  ...givenEndpoints,
  ...settings,
  ...phoneKeys,
  FAQ_URLS: helpDesk ? helpDeskUrls(helpDesk) : undefined,
});

/** Settings of the build. They stay the same when a developer switches the environment at run time. */
const envConfig = {
  PRODUCT_NAME: 'Zorbik',
  MOLPAY_ALLOWED_CHANNELS: paymentChannels,
  ...present({
    ...readAppSettings(hostOf('dev')),
    GOOGLE_API_KEY,
    MOLPAY: MOLPAY && {
      ...MOLPAY,
      currency: 'MYR',
      country: 'MY',
      sandbox_mode: false,
      dev_mode: buildEnvironment !== 'prod',
    },
  }),
};

type EnvironmentKeys = Partial<CommonKeys> & PlatformEndpoints & typeof builtSettings;

const keysOf = (env: EnvironmentName): EnvironmentKeys => ({
  ...overrides[env],
  ...platformEndpoints(env, hostOf(env)),
  ...(env === buildEnvironment && builtSettings),
});

const envSpecific: Record<EnvironmentName, EnvironmentKeys> = {
  dev: keysOf('dev'),
  devWeb: keysOf('devWeb'),
  staging: keysOf('staging'),
  'staging-rlh': keysOf('staging-rlh'),
  prod: keysOf('prod'),
};

const commonConfig = { ...commonKeys, envConfig, envSpecific };

type CommonConfig = typeof commonConfig & CommonKeys & { env: string };

type EnvironmentConfig = CommonConfig & PlatformEndpoints & typeof builtSettings;

/** Returns the common keys with the environment's own keys on top. Nested records are replaced as a whole. */
function getEnvConfig(env: EnvironmentName): EnvironmentConfig;
function getEnvConfig(env: string): CommonConfig;
function getEnvConfig(env: string): CommonConfig {
  return { env, ...commonConfig, ...(isEnvironmentName(env) && envSpecific[env]) };
}

const getEnvs = (): EnvironmentName[] => [...environmentNames];

/** Read a key only when you need it: the developer tools change this record while the app runs. */
export const AppConfig = { ...getEnvConfig(buildEnvironment), getEnvs, getEnvConfig };

/** Keys that are missing in the new environment keep their old values. */
export function switchEnvironment(env: EnvironmentName) {
  Object.assign(AppConfig, getEnvConfig(env));
}

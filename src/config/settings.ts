import { type EnvironmentName, isEnvironmentName } from './environmentNames';

// The bundler replaces a variable by its value only where the variable's name is written out in full.

function readEnvironment(): EnvironmentName {
  const name = process.env.EXPO_PUBLIC_ENVIRONMENT || 'dev';
  if (!isEnvironmentName(name)) throw new Error(`EXPO_PUBLIC_ENVIRONMENT names no environment: "${name}"`);
  return name;
}

export const buildEnvironment = readEnvironment();

const withoutEndSlash = (address: string | undefined) => address?.replace(/\/+$/, '') || undefined;

/** A release contains no address of a test platform: the bundler drops the branch that isn't taken. */
export const givenHosts: Partial<Record<EnvironmentName, string>> =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'prod'
    ? { prod: withoutEndSlash(process.env.EXPO_PUBLIC_HOST_PROD) }
    : {
        dev: withoutEndSlash(process.env.EXPO_PUBLIC_HOST_DEV),
        devWeb: withoutEndSlash(process.env.EXPO_PUBLIC_HOST_DEVWEB),
        staging: withoutEndSlash(process.env.EXPO_PUBLIC_HOST_STAGING),
        'staging-rlh': withoutEndSlash(process.env.EXPO_PUBLIC_HOST_STAGING),
        prod: withoutEndSlash(process.env.EXPO_PUBLIC_HOST_PROD),
      };

/** Returns the value that the build was given. Only "dev" falls back to `harmless`, a value for the local platform. */
export const setting = (given: string | undefined, harmless?: string) =>
  given || (buildEnvironment === 'dev' ? harmless : undefined);

/**
 * Like `setting`, but "devWeb" falls back to `harmless` too. It also runs on a developer's machine, and no order can be
 * checked without these values.
 */
const identity = (given: string | undefined, harmless: string) =>
  given || (buildEnvironment === 'devWeb' ? harmless : setting(given, harmless));

/** An address that paths are appended to. */
const root = (given: string | undefined, harmless?: string) => withoutEndSlash(setting(given, harmless));

/**
 * The settings of every bundle. Each line is a key of `AppConfig`. `local` is the host of the local platform. Secrets
 * that only phones may have belong in phoneSettings.native.ts.
 */
export const readSettings = (local: string) => ({
  BETA_URL: setting(process.env.EXPO_PUBLIC_BETA_URL, `${local}/pages/update`),
  WEBSITE_URL: root(process.env.EXPO_PUBLIC_WEBSITE_URL, `${local}/pages`),
  PRIVACY_NOTICE_URL: setting(process.env.EXPO_PUBLIC_PRIVACY_NOTICE_URL, `${local}/pages/privacy-notice`),
  IMPORTANT_NEWS_URL: setting(process.env.EXPO_PUBLIC_IMPORTANT_NEWS_URL, `${local}/pages/important-news-en/`),
  APP_GALLERY_URL: setting(process.env.EXPO_PUBLIC_APP_GALLERY_URL, `${local}/pages/app-gallery`),
  CLOUD_CONTENT_URL: root(process.env.EXPO_PUBLIC_CLOUD_CONTENT_URL, `${local}/content`),
  INBOX_URL: root(process.env.EXPO_PUBLIC_INBOX_URL, `${local}/inbox`),
  LINK_DOMAIN: setting(process.env.EXPO_PUBLIC_LINK_DOMAIN),
  PHOTO_STORE_URL: root(process.env.EXPO_PUBLIC_PHOTO_STORE_URL, `${local}/files`),
  PLACEHOLDER_MAIL_DOMAIN: identity(process.env.EXPO_PUBLIC_PLACEHOLDER_MAIL_DOMAIN, 'example.com'),
  PLACEHOLDER_PASSWORD: identity(process.env.EXPO_PUBLIC_PLACEHOLDER_PASSWORD, 'Placeholder1'),
  FAQ_URLS: root(process.env.EXPO_PUBLIC_FAQ_URLS, `${local}/helpdesk`),
  ZENDESK_LOGOUT_URL: setting(process.env.EXPO_PUBLIC_ZENDESK_LOGOUT_URL, `${local}/helpdesk/access/logout`),
  communityTestingEmail: setting(process.env.EXPO_PUBLIC_COMMUNITY_TESTING_EMAIL, 'aina@example.com'),
  esimAddress: setting(process.env.EXPO_PUBLIC_ESIM_ADDRESS, 'smdp.example.com'),
  TEST_SIM_PREFIX: setting(process.env.EXPO_PUBLIC_TEST_SIM_PREFIX, '89600000000000'),
  SUPPORT_EMAIL: setting(process.env.EXPO_PUBLIC_SUPPORT_EMAIL, 'support@example.com'),
  CAPTCHA_SITE_KEY: setting(process.env.EXPO_PUBLIC_CAPTCHA_SITE_KEY),
  PORT_OUT_URL: setting(process.env.EXPO_PUBLIC_PORT_OUT_URL, `${local}/pages/port-out`),
  MAPS_URL: root(process.env.EXPO_PUBLIC_MAPS_URL, local),
  MAPS_SCRIPT_URL: setting(process.env.EXPO_PUBLIC_MAPS_SCRIPT_URL, `${local}/maps/library.js`),
  MARKETING_URL: root(process.env.EXPO_PUBLIC_MARKETING_URL, `${local}/marketing`),
});

/** The settings in `AppConfig.envConfig`. */
export const readAppSettings = (local: string) => ({
  APP_STORE_ID: setting(process.env.EXPO_PUBLIC_APP_STORE_ID),
  APP_IDENTIFIER: setting(process.env.EXPO_PUBLIC_APP_IDENTIFIER),
  DEEPLINK_URL: root(process.env.EXPO_PUBLIC_DEEPLINK_URL, local),
  BRANCH_API_KEY: setting(process.env.EXPO_PUBLIC_BRANCH_API_KEY),
});

/** Addresses that usually follow from the platform's host. Set them only where they don't. */
export const givenEndpoints = {
  STATIC_URL: root(process.env.EXPO_PUBLIC_STATIC_URL),
  RECOMMENDED_PLANS_URL: setting(process.env.EXPO_PUBLIC_RECOMMENDED_PLANS_URL),
  BASE_URL: setting(process.env.EXPO_PUBLIC_BASE_URL),
};

/*
 * Tests the configuration that a build gets from its environment variables: which keys each
 * environment holds or lacks, what settings add, and what a switch at run time changes. The
 * modules are imported here only as types, because each test must load them afresh after it has
 * set the variables. Every load goes through one helper, and the variables are put back after each
 * test.
 */
import type * as Config from '.';
import type * as PhoneSettings from './phoneSettings.native';

function loadWith<Module extends object>(path: string, variables: Record<string, string>) {
  const prefixed = Object.entries(variables).map(([name, value]) => [`EXPO_PUBLIC_${name}`, value]);
  // Replaces the whole `env` object instead of writing into it, so that `restoreAllMocks` can
  // bring the original back.
  jest.replaceProperty(process, 'env', { ...process.env, ...Object.fromEntries(prefixed) });
  // Without this, a second load in the same test file would return the module that was built from
  // earlier variables.
  jest.resetModules();
  return jest.requireActual<Module>(path);
}

/**
 * One host ends in a slash and the other doesn't. The addresses expected below are alike for both:
 * `BASE_URL` ends in one slash, and paths have no doubled one.
 */
const hosts = { HOST_STAGING: 'https://staging.example/', HOST_PROD: 'https://prod.example' };

/**
 * `variables` comes last, so a test can replace the defaults as well as add to them.
 */
const build = (environment: string, variables?: Record<string, string>) =>
  loadWith<typeof Config>('./index', { ENVIRONMENT: environment, PREVIEW: 'false', ...hosts, ...variables });

afterEach(() => jest.restoreAllMocks());

test.each([
  {
    env: 'dev',
    holds: {
      API_URL: 'http://localhost:3000/api',
      WEBSITE_URL: 'http://localhost:3000/pages',
      FAQ_URLS: { API: { REQUESTS: 'http://localhost:3000/helpdesk/api/v2/requests.json' } },
      bypassCaptcha: true,
      periodityDay: 15,
      minCashTopupAmount: 10,
    },
    lacks: ['BASE_URL', 'CAPTCHA_SITE_KEY'],
  },
  {
    env: 'devWeb',
    holds: {
      API_PING_URL: 'http://localhost:3000/velmora/ping',
      PLACEHOLDER_MAIL_DOMAIN: 'example.com',
      BASE_TRANSLATIONS_URL: 'http://localhost:3000/velmora/label/label_{language}.json',
      POSTCODE_TO_STATE_CONFIG: 'http://localhost:3000/static/configuration/statePostcodes.json',
    },
    lacks: ['STATIC_URL', 'ZENDESK_LOGOUT_URL', 'canAccessStyleGuide', 'APPSFLYER_IS_DEBUG'],
  },
  {
    env: 'staging',
    holds: {
      UI_URL: 'https://staging.example/apiui',
      BASE_URL: 'https://staging.example/',
      minCreditWalletAmount: 2,
      minCashTopupAmount: 2,
      periodityDay: 15,
      canEditNRIC: true,
      simSwapIdvDelay: -300_000,
    },
    lacks: ['FAQ_URLS', 'PLACEHOLDER_PASSWORD'],
  },
  {
    env: 'staging-rlh',
    holds: {
      RECOMMENDED_PLANS_URL: 'https://staging.example/static/plan/plan_en.json',
      ADAPTOR_URL: 'https://staging.example/apiadaptor',
      canAccessStyleGuide: true,
      canEditNRIC: false,
    },
    lacks: ['BASE_URL', 'bypassCaptcha'],
  },
  {
    env: 'prod',
    holds: {
      API_URL: 'https://prod.example/api',
      simSwapIdvDelay: -900_000,
      showAppRatingPrompt: true,
      communityUseCustomerEmail: true,
      periodityDay: 1,
    },
    lacks: ['canAccessStyleGuide', 'bypassCaptcha', 'hideWallet', 'BETA_URL', 'esimAddress', 'BATCH_API_KEY'],
  },
])('the record of a build for $env', ({ env, holds, lacks }) => {
  const { AppConfig } = build(env);
  expect(AppConfig).toMatchObject({ env, ...holds });
  // `in` also finds a key whose value is undefined, so a lacking key must be truly absent and not
  // just empty.
  expect(lacks.filter(key => key in AppConfig)).toEqual([]);
  expect(AppConfig.iddCountries).toHaveLength(env === 'staging-rlh' ? 225 : 83);
});

test('no sample value reaches another environment', () => {
  const local = /localhost|example\.com/;
  // `envSpecific` holds a record for each environment, so it is taken out first. Then only its
  // entry for this build is searched along with the rest.
  const { envSpecific, ...shipped } = build('prod').AppConfig;
  expect(JSON.stringify([shipped, envSpecific.prod])).not.toMatch(local);
  expect(JSON.stringify(build('dev').AppConfig.envSpecific.staging)).not.toMatch(local);
});

// `STATIC_URL` is a key that devWeb lacks, as the table above shows, so the setting fills it,
// without its final slash.
test('settings add the missing keys, but only to the environment of the build', () => {
  const { AppConfig } = build('devWeb', { STATIC_URL: 'https://cdn.example/', DEEPLINK_URL: 'https://app.example' });
  expect(AppConfig).toMatchObject({
    STATIC_URL: 'https://cdn.example',
    envConfig: { DEEPLINK_URL: 'https://app.example' },
  });
  // The production record keeps the address made from its own host, though the setting has the
  // same name.
  expect(AppConfig.getEnvConfig('prod').STATIC_URL).toBe('https://prod.example/static');
});

test('a switch keeps the keys that the new environment lacks, and the record of the build', () => {
  const { AppConfig, switchEnvironment } = build('prod', { CAPTCHA_SITE_KEY: 'site', APP_STORE_ID: '1234567890' });
  // Keys that dev defines replace the old ones. It has no `BASE_URL` or `CAPTCHA_SITE_KEY`, so
  // those of the production build remain, and `envConfig` still describes the build.
  switchEnvironment('dev');
  expect(AppConfig).toMatchObject({
    env: 'dev',
    API_URL: 'http://localhost:3000/api',
    showAppRatingPrompt: false,
    CAPTCHA_SITE_KEY: 'site',
    BASE_URL: 'https://prod.example/',
    envConfig: { APP_STORE_ID: '1234567890' },
  });
  switchEnvironment('prod');
  // A build for prod has no such key, so after switching back nothing replaces the value that came
  // from dev.
  expect(AppConfig.bypassCaptcha).toBe(true);
});

test('an unknown name stops a build, but at run time gives the common keys', () => {
  expect(() => build('production')).toThrow('EXPO_PUBLIC_ENVIRONMENT');
  const { AppConfig } = build('staging');
  expect(AppConfig.getEnvs()).toEqual(['dev', 'devWeb', 'staging', 'staging-rlh', 'prod']);
  // The unknown name is kept as `env`, and the values common to the environments fill the record
  // instead of an error.
  expect(AppConfig.getEnvConfig('moon')).toMatchObject({ env: 'moon', periodityDay: 1 });
});

// Only the merchant's id is given for the payment account, so the whole account is left out. The
// chat has a key for both systems, and both stay in one record.
test('a phone bundle has a key for each system, and no incomplete payment account', () => {
  const { phoneSettings } = loadWith<typeof PhoneSettings>('./phoneSettings.native', {
    ENVIRONMENT: 'prod',
    ZENDESK_CHANNEL_KEY_IOS: 'chat-ios',
    ZENDESK_CHANNEL_KEY_ANDROID: 'chat-android',
    MOLPAY_MERCHANT_ID: 'merchant',
  });
  // The trip through JSON drops undefined values, so only settings that have a value are compared.
  expect(JSON.parse(JSON.stringify(phoneSettings))).toEqual({
    ZENDESK_CHANNEL_KEY: { ios: 'chat-ios', android: 'chat-android' },
  });
});

test('the display rule covers the 54 products', () => {
  const { products } = build('dev').AppConfig;
  // The count catches a product that is lost or added by mistake, which the single lookup below
  // wouldn't.
  expect(Object.keys(products)).toHaveLength(54);
  expect(products.VOICE?.paymentDetailTranslation).toBe('VOICE_CREDIT_PAYMENT_DETAIL');
});

import { AppConfig } from '@/config';

let original: typeof AppConfig;

/** Gives the app the settings of every vendor until the test ends. */
export function giveVendorSettings() {
  const both = { ios: 'given', android: 'given' };
  Object.assign(AppConfig, {
    BATCH_API_KEY: both,
    GOOGLE_SERVICES_FILE: both,
    FACEBOOK_APP_ID: 'given',
    FACEBOOK_CLIENT_TOKEN: 'given',
    envConfig: { ...original.envConfig, BRANCH_API_KEY: 'given', GOOGLE_API_KEY: 'given' },
  });
}

beforeEach(() => {
  original = { ...AppConfig };
});

afterEach(() => {
  Object.keys(AppConfig).forEach(key => Reflect.deleteProperty(AppConfig, key));
  Object.assign(AppConfig, original);
});

// A vendor's call can go wrong in two ways: it throws, or its promise rejects.

export function fails(): never {
  throw new Error('The vendor failed');
}

export const rejects = async () => fails();

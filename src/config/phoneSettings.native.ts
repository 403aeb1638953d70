/*
 * Collects the keys that a phone bundle gets from its build variables into one record. Many pass
 * through `setting`, which lets only a "dev" build fall back to a value for the local platform;
 * the payment account and the service files have no fallback. A group without any value becomes
 * undefined, and appConfig.ts drops such keys before it merges the record.
 */
import {
  localHelpDeskToken,
  localInbox,
  type PaymentAccount,
  type PerSystem,
  type PhoneSettings,
} from './phoneSettingsShape';
import { setting } from './settings';

/**
 * One system may be missing: with just an Android value and no fallback, the result still has
 * `ios` as undefined. Only when both are empty does the whole record give way to undefined.
 */
function perSystem(givenIos: string | undefined, givenAndroid: string | undefined, harmless?: string) {
  const values: PerSystem = { ios: setting(givenIos, harmless), android: setting(givenAndroid, harmless) };
  return values.ios || values.android ? values : undefined;
}

/**
 * All or nothing: a single missing or empty variable gives undefined, so an account is never half
 * filled.
 */
function paymentAccount(): PaymentAccount | undefined {
  const merchant_id = process.env.EXPO_PUBLIC_MOLPAY_MERCHANT_ID;
  const username = process.env.EXPO_PUBLIC_MOLPAY_USERNAME;
  const password = process.env.EXPO_PUBLIC_MOLPAY_PASSWORD;
  const app_name = process.env.EXPO_PUBLIC_MOLPAY_APP_NAME;
  const verification_key = process.env.EXPO_PUBLIC_MOLPAY_VERIFICATION_KEY;
  if (!merchant_id || !username || !password || !app_name || !verification_key) return undefined;
  return { merchant_id, username, password, app_name, verification_key };
}

/** Replaces the path of a service file, which only the build needs (scripts/native/serviceFiles.ts). */
const GIVEN = 'given';

/**
 * Checked before the record is built, so that without an id APPSFLYER_APP_ID is undefined as a
 * whole.
 */
const storeId = setting(process.env.EXPO_PUBLIC_APPSFLYER_APP_ID_IOS);

/**
 * A "dev" build without its own BATCH_API_KEY gets the local inbox's key, which `hasPushService`
 * doesn't count as a push service.
 */
export const phoneSettings: PhoneSettings = {
  MOLPAY: paymentAccount(),
  GOOGLE_API_KEY: setting(process.env.EXPO_PUBLIC_GOOGLE_API_KEY),
  HUAWEI_SERVICES_FILE: process.env.EXPO_PUBLIC_HUAWEI_SERVICES_FILE ? GIVEN : undefined,
  APPSFLYER_DEV_KEY: setting(process.env.EXPO_PUBLIC_APPSFLYER_DEV_KEY),
  APPSFLYER_APP_ID: storeId ? { ios: storeId, android: '' } : undefined,
  ZENDESK_CHANNEL_KEY: perSystem(
    process.env.EXPO_PUBLIC_ZENDESK_CHANNEL_KEY_IOS,
    process.env.EXPO_PUBLIC_ZENDESK_CHANNEL_KEY_ANDROID,
  ),
  ZENDESK_API_TOKEN: setting(process.env.EXPO_PUBLIC_ZENDESK_API_TOKEN, localHelpDeskToken),
  BATCH_API_KEY: perSystem(
    process.env.EXPO_PUBLIC_BATCH_API_KEY_IOS,
    process.env.EXPO_PUBLIC_BATCH_API_KEY_ANDROID,
    localInbox.key,
  ),
  BATCH_INBOX_SECRET: perSystem(
    process.env.EXPO_PUBLIC_BATCH_INBOX_SECRET_IOS,
    process.env.EXPO_PUBLIC_BATCH_INBOX_SECRET_ANDROID,
    localInbox.secret,
  ),
  GOOGLE_SERVICES_FILE: perSystem(
    process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE_IOS ? GIVEN : undefined,
    process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE_ANDROID ? GIVEN : undefined,
  ),
  FACEBOOK_APP_ID: setting(process.env.EXPO_PUBLIC_FACEBOOK_APP_ID),
  FACEBOOK_CLIENT_TOKEN: setting(process.env.EXPO_PUBLIC_FACEBOOK_CLIENT_TOKEN),
  LEANPLUM_APP_ID: setting(process.env.EXPO_PUBLIC_LEANPLUM_APP_ID, 'local-marketing'),
  LEANPLUM_DEV_KEY: setting(process.env.EXPO_PUBLIC_LEANPLUM_DEV_KEY, 'local-marketing-key'),
};

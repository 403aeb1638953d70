/*
 * Supplies the phone settings where the native variant isn't used: fixed values in a "dev" build
 * of the phone preview, otherwise an empty record, which adds no keys to the configuration.
 */
import { localHelpDeskToken, localInbox, type PhoneSettings } from './phoneSettingsShape';
import { platform } from './platform';
import { buildEnvironment } from './settings';

const harmless: PhoneSettings = {
  MOLPAY: {
    merchant_id: 'preview',
    username: 'preview',
    password: 'preview',
    app_name: 'preview',
    verification_key: 'preview',
  },
  GOOGLE_API_KEY: 'preview-maps',
  APPSFLYER_DEV_KEY: 'preview-attribution',
  APPSFLYER_APP_ID: { ios: '0000000000', android: '' },
  ZENDESK_CHANNEL_KEY: { ios: 'preview-chat-ios', android: 'preview-chat-android' },
  ZENDESK_API_TOKEN: localHelpDeskToken,
  BATCH_API_KEY: { ios: localInbox.key, android: localInbox.key },
  BATCH_INBOX_SECRET: { ios: localInbox.secret, android: localInbox.secret },
  LEANPLUM_APP_ID: 'preview-marketing',
  LEANPLUM_DEV_KEY: 'preview-marketing-key',
};

/**
 * The empty record is valid because each key of `PhoneSettings` is optional, so readers must allow
 * for undefined.
 */
export const phoneSettings: PhoneSettings = platform.isPreview && buildEnvironment === 'dev' ? harmless : {};

export interface PerSystem {
  ios?: string;
  android?: string;
}

export interface PaymentAccount {
  merchant_id: string;
  username: string;
  password: string;
  app_name: string;
  verification_key: string;
}

/** Keys and passwords that only phones use. They are never part of a web bundle. */
export interface PhoneSettings {
  MOLPAY?: PaymentAccount;
  GOOGLE_API_KEY?: string;
  /** The service file of the map on phones with Huawei's services. */
  HUAWEI_SERVICES_FILE?: string;
  APPSFLYER_DEV_KEY?: string;
  APPSFLYER_APP_ID?: PerSystem;
  ZENDESK_CHANNEL_KEY?: PerSystem;
  /** This token gives access to the help desk as any customer. */
  ZENDESK_API_TOKEN?: string;
  BATCH_API_KEY?: PerSystem;
  BATCH_INBOX_SECRET?: PerSystem;
  /** The service files of analytics, crash reports, cloud content and cloud files. */
  GOOGLE_SERVICES_FILE?: PerSystem;
  FACEBOOK_APP_ID?: string;
  FACEBOOK_CLIENT_TOKEN?: string;
  LEANPLUM_APP_ID?: string;
  /** This key can erase any user of the marketing service. */
  LEANPLUM_DEV_KEY?: string;
}

/** The key and the secret that the local platform's push inbox accepts. */
export const localInbox = { key: '0123456789ABCDEF0123456789ABCD', secret: '0123456789abcdef0123456789abcdef' };

/** The token that the local platform's help desk accepts. */
export const localHelpDeskToken = 'local-help-desk';

/** Whether push messages can arrive. The local inbox's key has no push service, and Android needs the service file. */
export function hasPushService({ BATCH_API_KEY, GOOGLE_SERVICES_FILE }: PhoneSettings, system: keyof PerSystem) {
  const key = BATCH_API_KEY?.[system];
  return Boolean(key && key !== localInbox.key && (system === 'ios' || GOOGLE_SERVICES_FILE?.android));
}

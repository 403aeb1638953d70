import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

const channels = { ios: 'APP_IOS', android: 'APP_ANDROID', web: 'WEB_DESKTOP' } as const;

export type Channel = (typeof channels)[keyof typeof channels];

export interface PlatformConfig {
  readonly adaptorUrl: string;
  readonly baseUrl: string;
  readonly channel: Channel;
  readonly uiUrl: string;
  /** Whether an activation also registers the customer's tax exemptions. For this operator it doesn't. */
  readonly activationUpdateExemptions?: boolean;
}

/** Reads the settings at each call, so that a change of environment takes effect with the next request. */
export const getConfig = (): PlatformConfig => ({
  adaptorUrl: AppConfig.ADAPTOR_URL,
  baseUrl: AppConfig.API_URL || AppConfig.getEnvConfig('dev').API_URL,
  channel: channels[platform.os],
  uiUrl: AppConfig.UI_URL,
});

// This decides which host gets the token. It avoids the `URL` class, which differs between phones and browsers.
const HOST_NAME = /^[a-z][a-z\d+.-]*:\/\/(?:[^/\\?#]*@)?(\[[^\]]*\]|[^/\\?#:]+)/i;

export const hostNameOf = (url: string) => HOST_NAME.exec(url)?.[1]?.toLowerCase();

/** Whether an address serves records of the signed-in customer. */
export const isPrivateUrl = (url: string) => url.includes('/private/');

/** Whether an address is on the platform's host. The scheme and the port don't matter. */
export function isBaseUrl(url: string, baseUrl = getConfig().baseUrl) {
  const host = hostNameOf(url);
  return host !== undefined && host === hostNameOf(baseUrl);
}

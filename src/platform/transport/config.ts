import { AppConfig } from '@/config';
import { platform } from '@/config/platform';

const channels = { ios: 'APP_IOS', android: 'APP_ANDROID', web: 'WEB_DESKTOP' } as const;

export type Channel = (typeof channels)[keyof typeof channels];

export interface PlatformConfig {
  readonly adaptorUrl: string;
  readonly baseUrl: string;
  readonly channel: Channel;
  readonly uiUrl: string;
  /** Whether an activation registers the customer's tax exemptions too. This operator's doesn't. */
  readonly activationUpdateExemptions?: boolean;
}

/** Worked out at each call, so that a switch of the environment counts from the next request on. */
export const getConfig = (): PlatformConfig => ({
  adaptorUrl: AppConfig.ADAPTOR_URL,
  baseUrl: AppConfig.API_URL || AppConfig.getEnvConfig('dev').API_URL,
  channel: channels[platform.os],
  uiUrl: AppConfig.UI_URL,
});

// Not the `URL` class: it differs between phones and browsers, and this decides who gets the token.
const HOST_NAME = /^[a-z][a-z\d+.-]*:\/\/(?:[^/\\?#]*@)?(\[[^\]]*\]|[^/\\?#:]+)/i;

export const hostNameOf = (url: string) => HOST_NAME.exec(url)?.[1]?.toLowerCase();

/** Whether an address serves the records of whoever is signed in. */
export const isPrivateUrl = (url: string) => url.includes('/private/');

/** Whether an address lies on the platform's host, whatever its scheme and port. */
export function isBaseUrl(url: string, baseUrl = getConfig().baseUrl) {
  const host = hostNameOf(url);
  return host !== undefined && host === hostNameOf(baseUrl);
}

import { AppConfig } from '@/config';
import { hostNameOf } from '@/platform';

const ownAddresses = () => [
  AppConfig.API_URL,
  AppConfig.STATIC_URL,
  AppConfig.WEBSITE_URL,
  AppConfig.FAQ_URLS?.COMMUNITY.en,
  AppConfig.PRIVACY_NOTICE_URL,
  AppConfig.IMPORTANT_NEWS_URL,
];

function isOnLocalPlatform(url: string) {
  const origin = /^http:\/\/[^/]+\//.exec(AppConfig.API_URL)?.[0];
  return AppConfig.env === 'dev' && origin !== undefined && url.startsWith(origin);
}

/** A page inside the app's frame passes for the operator's own, so a link may put only the operator's pages there. */
export function isTrustedPage(url: string) {
  const host = /^https:\/\//i.test(url) && hostNameOf(url);
  return host ? ownAddresses().some(address => address && hostNameOf(address) === host) : isOnLocalPlatform(url);
}

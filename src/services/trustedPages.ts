import { AppConfig } from '@/config';
import { hostNameOf } from '@/platform';

/** All pages on the hosts of these addresses belong to the operator. */
const ownSites = () => [AppConfig.API_URL, AppConfig.STATIC_URL, AppConfig.WEBSITE_URL];

/** Single documents of the operator. Other pages on their hosts may belong to strangers. */
const ownDocuments = () => [
  ...Object.values(AppConfig.FAQ_URLS?.COMMUNITY ?? {}),
  AppConfig.PRIVACY_NOTICE_URL,
  AppConfig.IMPORTANT_NEWS_URL,
];

const documentOf = (url: string) => url.replace(/#.*/s, '');

function isOnLocalPlatform(url: string) {
  const origin = /^http:\/\/[^/]+\//.exec(AppConfig.API_URL)?.[0];
  return AppConfig.env === 'dev' && origin !== undefined && url.startsWith(origin);
}

/** Whether a link may open this page inside the app. Customers take it for the operator's own there, so it must be. */
export function isTrustedPage(url: string) {
  const host = /^https:\/\//i.test(url) && hostNameOf(url);
  if (!host) return isOnLocalPlatform(url);
  return (
    ownSites().some(site => site && hostNameOf(site) === host) ||
    ownDocuments().some(own => own && documentOf(own) === documentOf(url))
  );
}

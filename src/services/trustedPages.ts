import { AppConfig } from '@/config';
import { hostNameOf } from '@/platform';

/** Whatever lies on their hosts is the operator's own. */
const ownSites = () => [AppConfig.API_URL, AppConfig.STATIC_URL, AppConfig.WEBSITE_URL];

/** Single documents, which may lie among those of strangers. */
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

/** A page inside the app's frame passes for the operator's own, so a link may put only the operator's pages there. */
export function isTrustedPage(url: string) {
  const host = /^https:\/\//i.test(url) && hostNameOf(url);
  if (!host) return isOnLocalPlatform(url);
  return (
    ownSites().some(site => site && hostNameOf(site) === host) ||
    ownDocuments().some(own => own && documentOf(own) === documentOf(url))
  );
}

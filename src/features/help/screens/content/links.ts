import { AppConfig } from '@/config';
import { orElse, readOrNull } from '@/device/outcomes';
import { links } from '@/device/phone/links';
import { deepLinks } from '@/device/vendors/deepLinks';
import { setDeeplink } from '@/features/dashboard/state';
import { translator } from '@/i18n';
import { getStore } from '@/services/store';

const APP_SCHEME = /(velmora|pelvar|zorbik):\/\//;

/** Browsers ignore blanks and control characters before and in the scheme, so this check ignores them, too. */
const runsOrReadsLocally = (url: string) => /^(javascript|vbscript|data|blob|file):/i.test(url.replace(/[^!-~]/g, ''));

const isOnLinkDomain = (url: string) =>
  readOrNull(() => new URL(url).hostname.toLowerCase()) === AppConfig.LINK_DOMAIN?.toLowerCase();

function openRoute(url: string) {
  const [name = '', ...segments] = url.replace(APP_SCHEME, '').replace('connected/', '').split('/');
  getStore()?.dispatch(setDeeplink([name], Object.fromEntries(segments.entries())));
}

/** Opens a link from outside the app, if the system can. Never fails. */
export const openOutside = (url: string) =>
  orElse(undefined, async () => {
    if (!runsOrReadsLocally(url) && (await links.canOpen(url))) await links.open(url);
  });

/** The address of the help centre in the app's language. */
export const helpCentre = () => AppConfig.FAQ_URLS?.COMMUNITY[translator.locale === 'en' ? 'en' : 'ms'];

/** Follows a link of an article, which may be relative to the help centre. Never fails. */
export const openFromArticle = (url: string) =>
  // The app can't scroll to a place in the article.
  url.startsWith('#') ? Promise.resolve() : openOutside(readOrNull(() => new URL(url, helpCentre()).href) ?? url);

/** Follows a link of an inbox message, which may also lead to a page of the app. Never fails. */
export const onTapUrl = (url: string) =>
  orElse(undefined, async () => {
    if (runsOrReadsLocally(url)) return;
    const canOpen = await links.canOpen(url);
    if (isOnLinkDomain(url)) deepLinks.open(url);
    else if (APP_SCHEME.test(url)) openRoute(url);
    else if (canOpen) await links.open(url);
  });

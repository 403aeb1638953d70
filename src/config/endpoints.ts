/*
 * Derives a platform's addresses from its host by appending fixed paths. `platformEndpoints`
 * varies them by environment, while `helpDeskUrls` does the same for the host of the help desk.
 * Both expect a host without a slash at its end, because each path brings its own.
 */
import type { EnvironmentName } from './environmentNames';

export interface PlatformEndpoints {
  API_URL: string;
  ADAPTOR_URL: string;
  UI_URL: string;
  API_PING_URL: string;
  ZENDESK_URL: string;
  /** With "{language}" in place of the locale. */
  BASE_TRANSLATIONS_URL: string;
  CUSTOM_TRANSLATIONS_URL?: string;
  POSTCODE_TO_STATE_CONFIG: string;
  COMMUNITY_SUPERUSER: string;
  STATIC_URL?: string;
  RECOMMENDED_PLANS_URL: string;
  /** Base address of the captcha page. */
  BASE_URL?: string;
}

export function platformEndpoints(env: EnvironmentName, host: string): PlatformEndpoints {
  // With a host H, "devWeb" gets H/velmora/api as its API_URL, where the others get H/api.
  const root = env === 'devWeb' ? `${host}/velmora` : host;
  // Only the translations move with the prefix; the other static files stay directly below the
  // host.
  const labels = env === 'devWeb' ? `${root}/label` : `${host}/static/label`;
  const hasCaptcha = env === 'staging' || env === 'prod';
  // Spreading `false` adds nothing, so an optional key is absent rather than undefined and can't
  // overwrite a value when records are merged.
  return {
    API_URL: `${root}/api`,
    ADAPTOR_URL: `${root}/apiadaptor`,
    UI_URL: `${root}/apiui`,
    API_PING_URL: `${root}/ping`,
    ZENDESK_URL: `${root}/api/v1/zendesk/login/noredirect`,
    BASE_TRANSLATIONS_URL: `${labels}/label_{language}.json`,
    CUSTOM_TRANSLATIONS_URL: `${labels}/pelvar_label_{language}.json`,
    POSTCODE_TO_STATE_CONFIG: `${host}/static/configuration/statePostcodes.json`,
    COMMUNITY_SUPERUSER: `${host}/static/configuration/community.json`,
    ...(env !== 'devWeb' && { STATIC_URL: `${host}/static` }),
    RECOMMENDED_PLANS_URL: `${host}/static/plan/plan_en.json`,
    ...(hasCaptcha && { BASE_URL: `${host}/` }),
  };
}

/**
 * {id}, {lang} and {categoryId} have no dollar sign, so they remain in the text as placeholders.
 */
export const helpDeskUrls = (host: string) => ({
  SUBMIT_TICKET: { en: `${host}/hc/en-us/requests/new`, ms: `${host}/hc/ms/requests/new` },
  COMMUNITY: { en: `${host}/hc/en-us/#community`, ms: `${host}/hc/ms/#community` },
  API: {
    REQUESTS: `${host}/api/v2/requests.json`,
    REQUEST_DETAIL: `${host}/api/v2/requests/{id}.json`,
    REQUEST_COMMENTS: `${host}/api/v2/requests/{id}/comments.json`,
    UPLOADS: `${host}/api/v2/uploads.json`,
    ARTICLES: `${host}/api/v2/help_center/{lang}/articles.json`,
    ARTICLES_SEARCH: `${host}/api/v2/help_center/articles/search.json`,
    CATEGORY_ARTICLES: `${host}/api/v2/help_center/{lang}/categories/{categoryId}/articles.json`,
    CATEGORY_IDS: {
      ACTIVITY: 53027083746969,
      TROUBLESHOOT: 53027204902041,
      PLANS: 53027146131737,
      WALLET: 53027203454233,
    },
  },
});

import type { ExpoConfig } from 'expo/config';

import { readAppSettings, readSettings } from '../../src/config/settings';

const { LINK_DOMAIN } = readSettings('');
const { DEEPLINK_URL } = readAppSettings('');

const places: { host: string; pathPrefix?: string }[] = [];
if (LINK_DOMAIN) places.push({ host: LINK_DOMAIN });
if (DEEPLINK_URL) {
  // Invitation links lead to this page. The browser keeps opening the rest of the site.
  const { host, pathname } = new URL(`${DEEPLINK_URL}/assets/index.html`);
  places.push({ host, pathPrefix: pathname });
}

/**
 * The web addresses that open the app. Their hosts must also name the app, in files that iOS and Android request. With
 * no address this must be undefined: an empty list still counts as an entitlement, and then even a simulator's build
 * needs a signing certificate.
 */
export const associatedDomains = places.length > 0 ? places.map(({ host }) => `applinks:${host}`) : undefined;

export const intentFilters: NonNullable<NonNullable<ExpoConfig['android']>['intentFilters']> = places.map(place => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: { scheme: 'https', ...place },
}));

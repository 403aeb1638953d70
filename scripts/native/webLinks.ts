import type { ExpoConfig } from 'expo/config';

import { readAppSettings, readSettings } from '../../src/config/settings';

const { LINK_DOMAIN } = readSettings('');
const { DEEPLINK_URL } = readAppSettings('');

const places: { host: string; pathPrefix?: string }[] = [];
if (LINK_DOMAIN) places.push({ host: LINK_DOMAIN });
if (DEEPLINK_URL) {
  // Invitations name this page. The rest of the site stays the browser's.
  const { host, pathname } = new URL(`${DEEPLINK_URL}/assets/index.html`);
  places.push({ host, pathPrefix: pathname });
}

/**
 * The web addresses that open the app. Their hosts must name the app too, in files that each system asks them for.
 * An empty list would still be an entitlement, and with that even a simulator's build needs a signing certificate.
 */
export const associatedDomains = places.length > 0 ? places.map(({ host }) => `applinks:${host}`) : undefined;

export const intentFilters: NonNullable<NonNullable<ExpoConfig['android']>['intentFilters']> = places.map(place => ({
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: { scheme: 'https', ...place },
}));

import { has, t } from '@/i18n';
import type { CatalogOption, Periodicity } from '@/platform';

/** "SOCIAL" stands for the one-time add-ons, "OTHER" for those that last as long as the plan. */
export type AddOnGroup = 'SOCIAL' | 'OTHER';

const PLATFORMS = ['YOUTUBE', 'TIKTOK', 'FACEBOOK', 'INSTAGRAM', 'WHATSAPP', 'ML'];

function groupOf({ characteristics: [first] }: CatalogOption): AddOnGroup | undefined {
  return first && (first.name?.startsWith('OT_') ? 'SOCIAL' : 'OTHER');
}

/** Ranks an add-on by its app, the third word of a type such as "ADD_ON_TIKTOK_DATA". */
function platformRank({ type = '' }: CatalogOption) {
  const rank = PLATFORMS.indexOf(type.split('_')[2] ?? '');
  return rank < 0 ? PLATFORMS.length : rank;
}

export const addOnsOfGroup = <Option extends CatalogOption>(options: readonly Option[], group: AddOnGroup) =>
  options.filter(option => groupOf(option) === group).sort((a, b) => platformRank(a) - platformRank(b));

/** Returns the text after a price, such as "/month" or "/7 days". */
export function periodicitySuffix({ number, type }: Periodicity) {
  if (!number || !type) return '';
  if (type === 'DAY' && number === 30) return t('periodicity.MONTH.one');
  const key = `periodicity.${type}`;
  return has(key) ? t(key, { count: number }) : '';
}

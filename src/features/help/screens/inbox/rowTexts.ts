import { displayTypeOf, getTitle } from '@/features/dashboard/state';
import { has, t } from '@/i18n';

import type { InboxNotification } from '../../state';

export const isHtml = (body: string) => body.includes('<');

/**
 * Returns the title of a message's row. Where `getTitle` knows no text, it returns the bare type, which is never shown
 * here.
 */
export function rowTitleOf({ title, type, parameters, body }: InboxNotification) {
  const shownType = displayTypeOf(type);
  const worded = getTitle({ title, type: shownType, parameters });
  if (title || worded !== shownType) return worded;
  const key = `NOTIFICATION_${type}`;
  return has(key) ? t(key) : (body ?? '');
}

const ENTITIES = new Map(Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ', rsquo: '’' }));

function characterOf(entity: string, name: string) {
  const code = name.startsWith('#') ? Number(name.replace('#', '0')) : undefined;
  return code && code <= 0x10ffff ? String.fromCodePoint(code) : (ENTITIES.get(name) ?? entity);
}

/**
 * Returns the text of a message's body in one line. The app draws the result only as text, so it needs no HTML parser
 * for it.
 */
export function previewOf(body: string) {
  const text = isHtml(body)
    ? body
        .replace(/<(script|style|iframe)\b.*?(<\/\1\s*>|$)|<!--.*?(-->|$)/gis, ' ')
        .replace(/<\/?(a|b|i|u|em|strong|span)\b[^<>]*>/gi, '')
        .replace(/<[!/]?[a-z][^<>]*>/gi, ' ')
        .replace(/&(#?\w+);/g, characterOf)
    : body;
  return text.replace(/\s+/g, ' ').trim();
}

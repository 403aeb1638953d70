import { displayTypeOf, getTitle } from '@/features/dashboard/state';
import { has, t } from '@/i18n';

import type { InboxNotification } from '../../state';

export const isHtml = (body: string) => body.includes('<');

/** Never the bare type, which is what the activity's rule falls back on. */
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

/** A body's words in one line. It is only ever drawn as text, so a row needs no parser for it. */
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

import { navigationRef } from '@/services/navigation';

import { signedInPassage } from './resolveLink';
import type { LinkParams } from './urls';

const areTexts = (params: object): params is LinkParams =>
  Object.values(params).every(value => typeof value === 'string');

/** Nothing for a page that has more than a link may hand it. */
function linkTo({ name, params = {} }: { name: string; params?: object }) {
  const handed = areTexts(params) ? signedInPassage([name], params)?.params : undefined;
  if (!handed || Object.keys(handed).length < Object.keys(params).length) return undefined;
  const query = new URLSearchParams(handed).toString();
  return `connected/${name}${query && `?${query}`}`;
}

/**
 * The link to the page in front of the signed-in area or, where that one needs what a link can't hand it, to the
 * nearest page beneath. Empty for the dashboard; nothing outside the area.
 */
export function linkToOpenPage(): string | undefined {
  const area = navigationRef.getRootState()?.routes.at(-1);
  if (area?.name !== 'connected') return undefined;
  const page = area.state?.routes.findLast(route => route.name === 'tabs' || linkTo(route));
  if (page && page.name !== 'tabs') return linkTo(page);
  const tabs = page?.state;
  const name = tabs?.routes[tabs.index ?? 0]?.name;
  return !name || name === 'dashboard' ? '' : `connected/${name}`;
}

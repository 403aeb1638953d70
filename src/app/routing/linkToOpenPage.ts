import { navigationRef } from '@/services/navigation';

import { signedInPassage } from './resolveLink';
import type { LinkParams } from './urls';

const areTexts = (params: object): params is LinkParams =>
  Object.values(params).every(value => typeof value === 'string');

/** Returns undefined if the page has parameters that a link can't pass to it. */
function linkTo({ name, params = {} }: { name: string; params?: object }) {
  const handed = areTexts(params) ? signedInPassage([name], params)?.params : undefined;
  if (!handed || Object.keys(handed).length < Object.keys(params).length) return undefined;
  const query = new URLSearchParams(handed).toString();
  return `connected/${name}${query && `?${query}`}`;
}

/**
 * Returns the link to the open page in the signed-in area. If no link can open that page, it is the link to the nearest
 * page below. Empty for the dashboard, undefined outside the signed-in area.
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

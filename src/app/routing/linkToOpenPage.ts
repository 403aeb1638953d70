import { navigationRef } from '@/services/navigation';

import { signedInPassage } from './resolveLink';

const hasParams = (params?: object) => Object.keys(params ?? {}).length > 0;

/**
 * The link to the page in front of the signed-in area or, where that one needs what a link can't hand it, to the
 * nearest page beneath. Empty for the dashboard; nothing outside the area.
 */
export function linkToOpenPage(): string | undefined {
  const area = navigationRef.getRootState()?.routes.at(-1);
  if (area?.name !== 'connected') return undefined;
  const page = area.state?.routes.findLast(
    ({ name, params }) => name === 'tabs' || (!hasParams(params) && signedInPassage([name], {})),
  );
  const tabs = page?.name === 'tabs' ? page.state : undefined;
  const name = tabs ? tabs.routes[tabs.index ?? 0]?.name : page?.name;
  return !name || name === 'tabs' || name === 'dashboard' ? '' : `connected/${name}`;
}

import { platform } from '@/config/platform';
import { isWebAddress } from '@/device/webAddress';
import type { ResetState, RouteName, RouteParams } from '@/services/navigation';
import { isTrustedPage } from '@/services/trustedPages';

import { routeNameIn, routeTable, rowsAlong, wayInto, type StackRow } from '../navigation/routes';
import { urlParams, urlPathName, type LinkParams } from './urls';

type LinkTarget =
  /** Takes the place of whatever is open. */
  | { kind: 'page'; state: ResetState }
  /** Waits for the signed-in area. */
  | { kind: 'connected'; segments: string[]; params: LinkParams }
  | { kind: 'outside'; url: string };

/** The web pages of these two flows hand the app their own address, which asks for nothing. */
const IDLE_PATHS = ['activate/', 'signUp/'];

/** A navigator would take these as orders, past the checks below. */
const NAVIGATOR_PARAMS = ['screen', 'params', 'state', 'initial'];

const pageParamsOf = (path: string): LinkParams =>
  Object.fromEntries(Object.entries(urlParams(path)).filter(([name]) => !NAVIGATOR_PARAMS.includes(name)));

function rootWay(name: string, innerName?: string): RouteName[] | undefined {
  const route = routeNameIn(routeTable, name);
  if (!route) return undefined;
  if (!innerName) return [route];
  const navigator = routeTable.routes[route]?.navigator;
  const inner = navigator && routeNameIn(navigator, innerName);
  return inner && [route, inner];
}

/** What a link may do on its way: the routes from the root down to its page, and the parameters that it hands over. */
interface Passage {
  way: RouteName[];
  params: LinkParams;
}

function passage(way: RouteName[] | undefined, params: LinkParams): Passage | undefined {
  if (!way) return undefined;
  const isMarked = (mark: StackRow['links']) => rowsAlong(way).some(row => 'links' in row && row.links === mark);
  if (isMarked('closed')) return undefined;
  if (isMarked('start')) return { way: way.slice(0, -1), params: {} };
  return { way, params: isMarked('noParams') ? {} : params };
}

/** A link under "connected" names its page with its last segment. */
export function signedInPassage(segments: readonly string[], params: LinkParams) {
  const name = segments.at(-1) ?? '';
  const area = routeTable.routes.connected?.navigator;
  const way = area && wayInto(area, name);
  return passage(way ? ['connected', ...way] : rootWay(name), params);
}

/** The navigation state in which only the page at the end of the way is open. */
export const stateOf = ([name, ...inner]: RouteName[], params: RouteParams): ResetState => ({
  routes: name ? [inner.length > 0 ? { name, state: stateOf(inner, params) } : { name, params }] : [],
});

/** Where an in-app path from outside leads; nothing when this build has no such page. */
export function resolveLink(path: string): LinkTarget | undefined {
  if (IDLE_PATHS.includes(path)) return undefined;
  const given = pageParamsOf(path);
  const segments = urlPathName(path).replace(/\/$/, '').split('/');
  const [first = '', second] = segments;

  const allowed = first === 'connected' ? signedInPassage(segments, given) : passage(rootWay(first, second), given);
  if (!allowed) return undefined;

  const { way, params } = allowed;
  const { url = '' } = params;
  // Only a phone has a frame of its own for web pages.
  if (way.at(-1) === 'inAppWebView' && !(platform.isPhone && isTrustedPage(url))) {
    return isWebAddress(url) ? { kind: 'outside', url } : undefined;
  }
  return first === 'connected'
    ? { kind: 'connected', segments, params }
    : { kind: 'page', state: stateOf(way, params) };
}

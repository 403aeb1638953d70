import { platform } from '@/config/platform';
import { isWebAddress } from '@/device/webAddress';
import type { ResetState, RouteName, RouteParams } from '@/services/navigation';
import { isTrustedPage } from '@/services/trustedPages';

import { routeNameIn, routeTable, rowsAlong, wayInto, type StackRow } from '../navigation/routes';
import { urlParams, urlPathName, type LinkParams } from './urls';

type LinkTarget =
  /** Replaces all open pages. */
  | { kind: 'page'; state: ResetState }
  /** Opens in the signed-in area, as soon as the customer is there. */
  | { kind: 'connected'; segments: string[]; params: LinkParams }
  | { kind: 'outside'; url: string };

/** The web pages of these two flows open the app with their own address, which asks for no page. */
const IDLE_PATHS = ['activate/', 'signUp/'];

/** A navigator would obey these parameters, and open pages that the checks below refuse. */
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

/** What a link may open: the routes from the root down to its page, and the parameters for that page. */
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

/** Returns what a link under "connected" may open. The last segment of the link names the page. */
export function signedInPassage(segments: readonly string[], params: LinkParams) {
  const name = segments.at(-1) ?? '';
  const area = routeTable.routes.connected?.navigator;
  const way = area && wayInto(area, name);
  return passage(way ? ['connected', ...way] : rootWay(name), params);
}

/** Returns the navigation state in which only the page at the end of `way` is open. */
export const stateOf = ([name, ...inner]: RouteName[], params: RouteParams): ResetState => ({
  routes: name ? [inner.length > 0 ? { name, state: stateOf(inner, params) } : { name, params }] : [],
});

/** Returns where the path of a link leads, or undefined if a link can't open such a page in this build. */
export function resolveLink(path: string): LinkTarget | undefined {
  if (IDLE_PATHS.includes(path)) return undefined;
  const given = pageParamsOf(path);
  const segments = urlPathName(path).replace(/\/$/, '').split('/');
  const [first = '', second] = segments;

  const allowed = first === 'connected' ? signedInPassage(segments, given) : passage(rootWay(first, second), given);
  if (!allowed) return undefined;

  const { way, params } = allowed;
  const { url = '' } = params;
  // Only the phone app shows web pages inside the app, and only trusted ones.
  if (way.at(-1) === 'inAppWebView' && !(platform.isPhone && isTrustedPage(url))) {
    return isWebAddress(url) ? { kind: 'outside', url } : undefined;
  }
  return first === 'connected'
    ? { kind: 'connected', segments, params }
    : { kind: 'page', state: stateOf(way, params) };
}

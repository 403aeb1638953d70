/*
 * Looks up the focused page in a nested navigation state and compares it with a requested route,
 * so that gate pages can stand for the page they lead to.
 */
import { platform } from '@/config/platform';

import { getCurrentRoute, navigationRef } from './service';
import type { RouteName } from './types';

interface RouteTree {
  readonly index?: number;
  readonly routes: readonly { readonly name: string; readonly state?: RouteTree }[];
}

/** Returns the innermost focused route. */
export function routeFromNavigationStateSelector(state: RouteTree): RouteTree['routes'][number] | undefined {
  // Without an index the last route counts as focused. Empty `routes` give undefined.
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? routeFromNavigationStateSelector(route.state) : route;
}

export function isRouteSameAsLastRouteFromNavigationStateSelector(state: RouteTree, request: { name: RouteName }) {
  const focused = routeFromNavigationStateSelector(state)?.name;
  // On a phone the gate page counts as `signUp` itself; elsewhere the two stay different routes.
  if (focused === 'requiredToSignUp' && request.name === 'signUp') return platform.isPhone;
  return (focused === 'requiredToActivateSim' && request.name === 'activate') || focused === request.name;
}

export const rootRouteSelector = () => navigationRef.current;

export const rootRouteParamsSelector = () => getCurrentRoute()?.params ?? {};

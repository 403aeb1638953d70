import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  StackActions,
  type NavigationAction,
} from '@react-navigation/native';

import { createListeners } from '@/device/listeners';

import { getStore } from '../store';
import { resetToHome } from './actions';
import type { NavigationParams, ParamList, ResetState, RouteName, RouteParams } from './types';

export const navigationRef = createNavigationContainerRef<ParamList>();

const stepListeners = createListeners<[]>();
navigationRef.addListener('state', stepListeners.tellAll);

/**
 * Calls the listener at each change of the navigation state. Don't add listeners to `navigationRef` itself: the system
 * may draw the app anew while a worker runs, and the library would drop the worker's listener.
 */
export const onStep = stepListeners.add;

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** Adds `pop` at each level. Without it the library would open a second copy of a page that is already open. */
const returningToOpenPages = (params?: NavigationParams): NavigationParams | undefined =>
  params?.screen ? { ...params, pop: true, params: returningToOpenPages(params.params) } : params;

/**
 * Opens a route of the focused navigator or of one around it. For any other route, pass its navigator as `name`, and
 * the route as `screen` in `params`.
 */
export function navigate(name: RouteName, params?: NavigationParams) {
  dispatch(CommonActions.navigate(name, returningToOpenPages(params), { pop: true }));
}

/** Goes back one page. If there is none, for example behind a page that a link has opened, goes to the home page. */
export function back() {
  if (!navigationRef.isReady()) return;
  if (navigationRef.canGoBack()) navigationRef.goBack();
  else getStore()?.dispatch(resetToHome());
}

const focusingLast = ({ routes }: ResetState): ResetState & { index: number } => ({
  index: routes.length - 1,
  routes: routes.map(route => (route.state ? { ...route, state: focusingLast(route.state) } : route)),
});

/** Replaces the whole navigation state. */
export function reset(state: ResetState) {
  if (navigationRef.isReady()) navigationRef.resetRoot(focusingLast(state));
}

export const replace = (name: RouteName, params?: RouteParams) => dispatch(StackActions.replace(name, params));

/** Removes the named pages from the focused stack, so that the way back skips them. The page in front always stays. */
export function dropFromWayBack(names: readonly RouteName[]) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(state => {
    const routes = state.routes.filter((route, at) => at === state.index || !names.some(name => name === route.name));
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}

/**
 * Opens a new page for a purchase. `navigate` would return to an open page of the same name. That may belong to an
 * earlier purchase, which is still open below the page of a link.
 */
export function openAnew(name: RouteName, params?: NavigationParams) {
  dropFromWayBack([name]);
  navigate(name, params);
}

/** Adds a page behind the open ones, so that the way back leads to it. */
export function drawBehind(name: RouteName) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(state =>
    CommonActions.reset({ ...state, routes: [{ name }, ...state.routes], index: state.index + 1 }),
  );
}

export const setParams = (params: RouteParams) => dispatch(CommonActions.setParams(params));

export const openDrawer = () => dispatch(DrawerActions.openDrawer());

export const closeDrawer = () => dispatch(DrawerActions.closeDrawer());

/** Returns the innermost focused route, which is the page in front. */
export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Whether one of these pages is in front. Ask again after each wait: the customer may have opened another page. */
export const isOn = (...names: RouteName[]) => names.some(name => name === getCurrentRoute()?.name);

/** What `returnTo` needs to find an open page again. */
export type OpenPage = Readonly<{ name: string; params?: RouteParams }>;

/**
 * Goes back to a page that is still open in one of the focused stacks, and closes the pages above it. The page keeps
 * the parameters with which it was opened.
 */
export const returnTo = ({ name, params }: OpenPage) =>
  dispatch(CommonActions.navigate(name, params, { merge: true, pop: true }));

export const getParent = () => (navigationRef.isReady() ? navigationRef.getParent() : undefined);

/** The names of the root navigator's routes; the last one is in front. */
export const getRootRouteNames = () =>
  navigationRef.isReady() ? (navigationRef.getRootState()?.routes.map(({ name }) => name) ?? []) : [];

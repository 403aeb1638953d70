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
 * Tells each change of the navigation state. The system may draw the app anew under a running worker: the library's own
 * listeners go with the drawing in which they were added.
 */
export const onStep = stepListeners.add;

function dispatch(action: NavigationAction) {
  if (navigationRef.isReady()) navigationRef.dispatch(action);
}

/** Without `pop`, at each level, the library would push a second copy of a page that is already there. */
const returningToOpenPages = (params?: NavigationParams): NavigationParams | undefined =>
  params?.screen ? { ...params, pop: true, params: returningToOpenPages(params.params) } : params;

/** Opens a route of the focused navigator or of one around it. For any other, name its navigator and `screen`. */
export function navigate(name: RouteName, params?: NavigationParams) {
  dispatch(CommonActions.navigate(name, returningToOpenPages(params), { pop: true }));
}

/** Goes back one screen; from a page that a link opened, with nothing behind it, to the customer's first page. */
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

/** Takes those pages out of the focused stack. The page in front stays, whatever its name. */
export function dropFromWayBack(names: readonly RouteName[]) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(state => {
    const routes = state.routes.filter((route, at) => at === state.index || !names.some(name => name === route.name));
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}

/**
 * Opens a page of a purchase. Below the page that a link has brought, an earlier purchase may have left one of the same
 * name, with its own choice: `navigate` would return there.
 */
export function openAnew(name: RouteName, params?: NavigationParams) {
  dropFromWayBack([name]);
  navigate(name, params);
}

/** Draws that page behind the one in front. The way back then leads to it. */
export function drawBehind(name: RouteName) {
  if (!navigationRef.isReady()) return;
  navigationRef.dispatch(state =>
    CommonActions.reset({ ...state, routes: [{ name }, ...state.routes], index: state.index + 1 }),
  );
}

export const setParams = (params: RouteParams) => dispatch(CommonActions.setParams(params));

export const openDrawer = () => dispatch(DrawerActions.openDrawer());

export const closeDrawer = () => dispatch(DrawerActions.closeDrawer());

/** The innermost focused route. */
export const getCurrentRoute = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined);

/** Asked anew after every wait, in which the customer may have moved on. */
export const isOn = (...names: RouteName[]) => names.some(name => name === getCurrentRoute()?.name);

/** A page as `returnTo` finds it again. */
export type OpenPage = Readonly<{ name: string; params?: RouteParams }>;

/**
 * Goes back to a page that is still open in one of the focused stacks, and takes away what lies above it. The page
 * keeps the parameters with which it was opened.
 */
export const returnTo = ({ name, params }: OpenPage) =>
  dispatch(CommonActions.navigate(name, params, { merge: true, pop: true }));

export const getParent = () => (navigationRef.isReady() ? navigationRef.getParent() : undefined);

/** The names of the root navigator's routes; the last one is in front. */
export const getRootRouteNames = () =>
  navigationRef.isReady() ? (navigationRef.getRootState()?.routes.map(({ name }) => name) ?? []) : [];

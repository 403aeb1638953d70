import { put, select } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import { clearDeeplink, deeplinkParamsSelector, deeplinkSelector } from '@/features/dashboard/state';
import { forgetActivation } from '@/features/lines/state';
import {
  getRootRouteNames,
  isSplashInFront,
  navigate,
  type NavigationParams,
  resetToDashboard,
  type RouteName,
  withoutOwnStep,
} from '@/services/navigation';

import { signedInPassage } from './resolveLink';
import type { LinkParams } from './urls';

/** With `initial: false`, a navigator that isn't drawn yet puts its first page below the linked one, to go back to. */
const leadingTo = ([screen, ...inner]: RouteName[], params: LinkParams): NavigationParams =>
  screen ? { screen, initial: false, params: leadingTo(inner, params) } : { ...params };

const isAreaOpen = () => getRootRouteNames().includes('connected');

/** Opens the page of a link under "connected" on top of the signed-in area. */
export function* openPendingLink() {
  const segments = yield* select(deeplinkSelector);
  if (!segments || !isAreaOpen()) return;

  const { way = [], params = {} } = signedInPassage(segments, yield* select(deeplinkParamsSelector)) ?? {};
  const [name, ...inner] = way;
  // A new activation must not continue one that the customer has given up. One that is still open stays as it is.
  if (name === 'activate' && !getRootRouteNames().includes(name)) yield* put(forgetActivation());
  if (name) withoutOwnStep(() => navigate(name, leadingTo(inner, params)));
  yield* put(clearDeeplink());
}

/** Opens a link under "connected" once the start is over and the customer signed in. Until then the store keeps it. */
export function* followPendingLink() {
  if (isSplashInFront() || !(yield* select(isLoggedInSelector))) return;
  if (isAreaOpen()) yield* openPendingLink();
  else yield* put(resetToDashboard());
}

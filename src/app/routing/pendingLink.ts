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

/** Without `initial: false` a navigator that isn't drawn yet would leave out its first page, the way back. */
const leadingTo = ([screen, ...inner]: RouteName[], params: LinkParams): NavigationParams =>
  screen ? { screen, initial: false, params: leadingTo(inner, params) } : { ...params };

const isAreaOpen = () => getRootRouteNames().includes('connected');

/** Opens the page of a link under "connected" above the signed-in area. */
export function* openPendingLink() {
  const segments = yield* select(deeplinkSelector);
  if (!segments || !isAreaOpen()) return;

  const { way = [], params = {} } = signedInPassage(segments, yield* select(deeplinkParamsSelector)) ?? {};
  const [name, ...inner] = way;
  // A new activation must not go on with one that was given up. One that is still open stays as it is.
  if (name === 'activate' && !getRootRouteNames().includes(name)) yield* put(forgetActivation());
  if (name) withoutOwnStep(() => navigate(name, leadingTo(inner, params)));
  yield* put(clearDeeplink());
}

/** Such a link stays in the store until the start is over and the customer is signed in. The dashboard then opens it. */
export function* followPendingLink() {
  if (isSplashInFront() || !(yield* select(isLoggedInSelector))) return;
  if (isAreaOpen()) yield* openPendingLink();
  else yield* put(resetToDashboard());
}

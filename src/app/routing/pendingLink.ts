import { createAction } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import { clearDeeplink, deeplinkParamsSelector, deeplinkSelector } from '@/features/dashboard/state';
import { forgetActivation } from '@/features/lines/state';
import { isPaymentRunningSelector } from '@/features/payments/state';
import {
  getRootRouteNames,
  isDrawnBehindSplash,
  navigate,
  type NavigationParams,
  type RouteName,
  withoutOwnStep,
} from '@/services/navigation';

import { signedInPassage } from './resolveLink';
import type { LinkParams } from './urls';

/** Lets the dashboard come in before a waiting link opens its page above it. */
export const LINK_DELAY = 300;

export const openPendingLink = createAction('OPEN_PENDING_LINK');

/** Without `initial: false` a navigator that isn't drawn yet would leave out its first page, the way back. */
const leadingTo = ([screen, ...inner]: RouteName[], params: LinkParams): NavigationParams =>
  screen ? { screen, initial: false, params: leadingTo(inner, params) } : { ...params };

/** A link under "connected" stays in the store until the customer is signed in and the signed-in area stands. */
export function* openPendingLinkSaga() {
  const segments = yield* select(deeplinkSelector);
  const isSignedIn = yield* select(isLoggedInSelector);
  if (!segments || !isSignedIn || !getRootRouteNames().includes('connected') || isDrawnBehindSplash()) return;
  // Coming back from a bank's app is a return to the foreground too.
  if (yield* select(isPaymentRunningSelector)) return;

  const { way = [], params = {} } = signedInPassage(segments, yield* select(deeplinkParamsSelector)) ?? {};
  const [name, ...inner] = way;
  // A new activation must not go on with one that was given up. One that is still open stays as it is.
  if (name === 'activate' && !getRootRouteNames().includes(name)) yield* put(forgetActivation());
  if (name) withoutOwnStep(() => navigate(name, leadingTo(inner, params)));
  yield* put(clearDeeplink());
}

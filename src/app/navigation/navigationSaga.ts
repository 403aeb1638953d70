import { call, delay, put, select } from 'typed-redux-saga';

import { isLoggedInSelector } from '@/features/account/state';
import { clearDeeplink, setDeeplink } from '@/features/dashboard/state';
import { isLineOperationRunningSelector } from '@/features/lines/state';
import { fetchReferralBonusesSaga } from '@/features/loyalty/state';
import { initializeSignUp, initializeSignUpSaga } from '@/features/ordering/state';
import { isCustomerPayingSelector } from '@/features/payments/state';
import { isLoadingSelector } from '@/services/loadingStatus';
import {
  back,
  goToInviteAFriend,
  goToSignUp,
  holdPagesWhile,
  isDrawnBehindSplash,
  navigate,
  reset,
  resetToDashboard,
  resetToHome,
  resetToPath,
  resetToTrackSIMOrder,
  resetToWelcomeScreen,
  SETTLE_TIME,
  untilPageIsLeft,
  wantPage,
} from '@/services/navigation';
import { onEvery, type RootState } from '@/services/store';
import { offersSims } from '@/services/switches';

import { followPendingLink, openPendingLink } from '../routing/pendingLink';
import { resolveLink } from '../routing/resolveLink';

function* showDashboard() {
  if (isDrawnBehindSplash()) back();
  else reset({ routes: [{ name: 'connected' }] });
  const page = wantPage();
  yield* delay(SETTLE_TIME);
  if (yield* call(page.mayOpen)) yield* openPendingLink();
  else yield* put(clearDeeplink());
}

const showWelcomeScreen = () => reset({ routes: [{ name: offersSims() ? 'welcome' : 'login' }] });

function* showHome() {
  yield* put((yield* select(isLoggedInSelector)) ? resetToDashboard() : resetToWelcomeScreen());
}

/** Opens the page that the browser's address names. Any other path leads to the home page, and never out of the app. */
function* showPath({ payload: { path } }: ReturnType<typeof resetToPath>) {
  const target = resolveLink(path.replace(/^\//, ''));
  if (target?.kind === 'page') return reset(target.state);
  yield* put(target?.kind === 'connected' ? setDeeplink(target.segments, target.params) : resetToHome());
}

const showOrders = () =>
  reset({ routes: [{ name: 'connected', state: { routes: [{ name: 'tabs' }, { name: 'orders' }] } }] });

function* showSimOrder() {
  if (yield* select(isLoggedInSelector)) yield* initializeSignUpSaga(initializeSignUp('recommendedPlan'));
  else navigate('signUp');
}

function* showInviteAFriend() {
  const { error } = yield* fetchReferralBonusesSaga();
  if (!error) navigate('inviteFriend');
}

/** True during operations that cover their page and open another one at the end. No link may open a page meanwhile. */
const isBusySelector = (state: RootState) =>
  isCustomerPayingSelector(state) ||
  isLineOperationRunningSelector(state) ||
  isLoadingSelector(state, 'enterCard') ||
  isLoadingSelector(state, 'installEsim');

export function* navigationSaga() {
  holdPagesWhile(isBusySelector);
  yield* onEvery(resetToDashboard, showDashboard);
  yield* onEvery(resetToWelcomeScreen, showWelcomeScreen);
  yield* onEvery(resetToHome, showHome);
  yield* onEvery(resetToPath, showPath);
  yield* onEvery(resetToTrackSIMOrder, showOrders);
  yield* onEvery(goToSignUp, () => untilPageIsLeft(showSimOrder));
  yield* onEvery(goToInviteAFriend, () => untilPageIsLeft(showInviteAFriend));
  yield* onEvery(setDeeplink, followPendingLink);
}

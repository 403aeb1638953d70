import {
  goToSignUp,
  goToSimActivation,
  navigate,
  reset,
  resetToDashboard,
  resetToHome,
  resetToTrackSIMOrder,
  resetToWelcomeScreen,
} from '@/services/navigation';
import { onEvery } from '@/services/store';
import { offersSims } from '@/services/switches';

const showDashboard = () => reset({ routes: [{ name: 'connected' }] });

const showWelcomeScreen = () => reset({ routes: [{ name: offersSims() ? 'welcome' : 'login' }] });

const showOrders = () =>
  reset({ routes: [{ name: 'connected', state: { routes: [{ name: 'tabs' }, { name: 'orders' }] } }] });

export function* navigationSaga() {
  yield* onEvery(resetToDashboard, showDashboard);
  yield* onEvery(resetToWelcomeScreen, showWelcomeScreen);
  yield* onEvery(resetToHome, showWelcomeScreen);
  yield* onEvery(resetToTrackSIMOrder, showOrders);
  yield* onEvery(goToSignUp, () => navigate('signUp'));
  yield* onEvery(goToSimActivation, () => navigate('activate'));
}

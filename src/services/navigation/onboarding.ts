import { resetWithAction } from './actions';
import { navigate } from './service';

/** Navigates while the action is being made; dispatching it changes nothing more. */
export const resetToOnboarding = () => resetWithAction(navigate('onboarding', { cannotGoBack: true }));

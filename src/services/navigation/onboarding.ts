import { resetWithAction } from './actions';
import { reset } from './service';

/**
 * Opens the onboarding page in place of all others. This happens at the call; dispatching its result changes nothing.
 */
export const resetToOnboarding = () =>
  resetWithAction(reset({ routes: [{ name: 'onboarding', params: { cannotGoBack: true } }] }));

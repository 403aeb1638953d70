import { resetWithAction } from './actions';
import { reset } from './service';

/** Navigates while the action is being made; dispatching it changes nothing more. No splash stays behind the page. */
export const resetToOnboarding = () =>
  resetWithAction(reset({ routes: [{ name: 'onboarding', params: { cannotGoBack: true } }] }));

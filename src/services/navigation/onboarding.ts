import { resetWithAction } from './actions';
import { reset } from './service';

/** Replaces all pages with the onboarding page. It does so when called; dispatching its result changes nothing more. */
export const resetToOnboarding = () =>
  resetWithAction(reset({ routes: [{ name: 'onboarding', params: { cannotGoBack: true } }] }));

import { navigate } from '@/services/navigation';

/** Only a new account asks so far. It has no line and no offer, so its activation goes on with the choice of a plan. */
export const goToNextActivationPageSaga = () => navigate('recommendedPlanDuringActivate', { replaceRoute: false });

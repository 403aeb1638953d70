import { useAppSelector } from '@/services/store';

import { signUpRequiredVerificationSelector } from '../state';

/** How many steps the activation has: the identity check is one of its own. */
export const useActivationSteps = () => (useAppSelector(signUpRequiredVerificationSelector) ? 5 : 4);

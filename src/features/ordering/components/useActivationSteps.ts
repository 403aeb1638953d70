import { useAppSelector } from '@/services/store';

import { activationStepsSelector } from '../state';

export const useActivationSteps = () => useAppSelector(activationStepsSelector);

import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { isIndividualValidSelector } from '@/features/account/state';
import { useAppDispatch, useAppSelector } from '@/services/store';

import {
  activationStepsSelector,
  orderStepsSelector,
  setSignUpRequiredVerification,
  type ActivationStep,
  type OrderStep,
} from '../state';

/** The props of a progress bar. */
export interface Progress {
  readonly step: number;
  readonly total: number;
}

const progressAt = <Step>(steps: readonly Step[], at: Step): Progress => ({
  step: steps.indexOf(at) + 1,
  total: steps.length,
});

export const useOrderProgress = (at: OrderStep) => progressAt(useAppSelector(orderStepsSelector), at);

export const useActivationProgress = (at: ActivationStep) =>
  progressAt(
    useAppSelector(state => activationStepsSelector(state, at)),
    at,
  );

/** For the pages of the SIM step, where every activation begins: it counts the steps that are ahead. */
export function useFirstActivationProgress() {
  const dispatch = useAppDispatch();
  const isIdentified = useAppSelector(isIndividualValidSelector);
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isFocused) dispatch(setSignUpRequiredVerification(!isIdentified));
  }, [dispatch, isFocused, isIdentified]);
  return useActivationProgress('sim');
}

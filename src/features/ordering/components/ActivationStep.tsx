import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';

import { isIndividualValidSelector } from '@/features/account/state';
import { nextActionAfterSwapSIM } from '@/features/lines/state';
import { StepProgressBar } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { setSignUpRequiredVerification, type ActivationStep as Step } from '../state';
import { useActivationProgress } from './progress';

interface ActivationStepProps {
  at: Step;
  lightContent?: boolean;
}

/** The progress bar of an activation. A SIM swap uses some of the same pages, but shows no progress bar. */
export function ActivationStep({ at, lightContent }: ActivationStepProps) {
  const progress = useActivationProgress(at);
  const isSwap = useAppSelector(state => nextActionAfterSwapSIM(state) === 'swapSim');
  return !isSwap && <StepProgressBar lightContent={lightContent} {...progress} />;
}

/** The progress bar of the first pages. It stores whether an identity check follows, so that all pages count alike. */
export function FirstActivationStep(props: Omit<ActivationStepProps, 'at'>) {
  const dispatch = useAppDispatch();
  const isIdentified = useAppSelector(isIndividualValidSelector);
  const isFocused = useIsFocused();
  useLayoutEffect(() => {
    if (isFocused) dispatch(setSignUpRequiredVerification(!isIdentified));
  }, [dispatch, isFocused, isIdentified]);
  return <ActivationStep at="sim" {...props} />;
}

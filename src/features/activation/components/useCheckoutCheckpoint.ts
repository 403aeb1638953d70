import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { activationCodeSelector, saveContinueActivationCheckpoint } from '../state';

/** Saves the activation whenever the checkout comes to the front, and whenever its code changes. */
export function useCheckoutCheckpoint() {
  const dispatch = useAppDispatch();
  const code = useAppSelector(activationCodeSelector);
  // A replayed code isn't in the store until it has been verified.
  const isVerifying = useIsLoading('verifyPromotionCode');
  useFocusEffect(
    useCallback(() => {
      if (!isVerifying) dispatch(saveContinueActivationCheckpoint(code ? 'step4' : 'step3'));
    }, [dispatch, code, isVerifying]),
  );
}

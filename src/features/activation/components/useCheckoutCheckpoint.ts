import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { promotionCodeSelector } from '@/features/loyalty/state';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { saveContinueActivationCheckpoint } from '../state';

/** Saves the activation whenever the checkout comes to the front, and whenever its voucher changes. */
export function useCheckoutCheckpoint() {
  const dispatch = useAppDispatch();
  const code = useAppSelector(promotionCodeSelector);
  // A replayed one isn't in the store until it has been verified.
  const isVerifying = useIsLoading('verifyPromotionCode');
  useFocusEffect(
    useCallback(() => {
      if (!isVerifying) dispatch(saveContinueActivationCheckpoint(code ? 'step4' : 'step3'));
    }, [dispatch, code, isVerifying]),
  );
}

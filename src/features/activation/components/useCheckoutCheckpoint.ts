import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { promotionCodeSelector } from '@/features/loyalty/state';
import { useAppDispatch, useAppSelector, useIsLoading } from '@/services/store';

import { saveContinueActivationCheckpoint } from '../state';

/** Saves the activation each time the checkout comes to the front or its voucher changes. */
export function useCheckoutCheckpoint() {
  const dispatch = useAppDispatch();
  const code = useAppSelector(promotionCodeSelector);
  // In a resumed activation, the voucher isn't in the store until the platform has checked it.
  const isVerifying = useIsLoading('verifyPromotionCode');
  useFocusEffect(
    useCallback(() => {
      if (!isVerifying) dispatch(saveContinueActivationCheckpoint(code ? 'step4' : 'step3'));
    }, [dispatch, code, isVerifying]),
  );
}

import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { isLoggedInSelector } from '@/features/account/state';
import { ActivationBackGuard } from '@/features/activation/components';
import { saveContinueActivationCheckpoint } from '@/features/activation/state';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { useActivationSteps } from '../../components/useActivationSteps';
import { goToNextActivationPage, signUpOrderRequiredLoginSelector } from '../../state';
import { ChooseNumberView } from './ChooseNumberView';

export function ChooseNumber() {
  const isLoggedIn = useAppSelector(isLoggedInSelector);
  return (
    <ChooseNumberView
      progress={{ step: 1, total: useAppSelector(signUpOrderRequiredLoginSelector) ? 4 : 3 }}
      goToNextPage={() => navigate(isLoggedIn ? 'deliveryMap' : 'createAccountDuringOrderSIM')}
    />
  );
}

export function ChooseNumberDuringActivate() {
  const dispatch = useAppDispatch();
  useFocusEffect(useCallback(() => void dispatch(saveContinueActivationCheckpoint('step2')), [dispatch]));

  function goOn() {
    dispatch(saveContinueActivationCheckpoint('step3'));
    dispatch(goToNextActivationPage());
  }

  return (
    <ChooseNumberView progress={{ step: 3, total: useActivationSteps() }} goToNextPage={goOn}>
      <ActivationBackGuard />
    </ChooseNumberView>
  );
}

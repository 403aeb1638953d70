import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { ActivationBackGuard } from '@/features/activation/components';
import { goToNextActivationPage, saveContinueActivationCheckpoint } from '@/features/activation/state';
import { useAppDispatch } from '@/services/store';

import { useActivationProgress, useOrderProgress } from '../../components/progress';
import { openNextOrderPage } from '../../state';
import { ChooseNumberView } from './ChooseNumberView';

export function ChooseNumber() {
  const dispatch = useAppDispatch();
  return (
    <ChooseNumberView
      progress={useOrderProgress('line')}
      goToNextPage={() => dispatch(openNextOrderPage('chooseNumber'))}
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
    <ChooseNumberView progress={useActivationProgress('number')} goToNextPage={goOn}>
      <ActivationBackGuard />
    </ChooseNumberView>
  );
}

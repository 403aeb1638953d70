import { useState } from 'react';

import { t } from '@/i18n';
import { FooterPage, ListSelection } from '@/kit';
import { goToSignUp, goToSimActivation } from '@/services/navigation';
import { useAppDispatch, useIsLoading } from '@/services/store';

import { setNextActionSwapSim } from '../state';
import { startSimSwap } from './shared/startSimSwap';
import { WhichSimDialog } from './shared/WhichSimDialog';

export function AddNewLine() {
  const dispatch = useAppDispatch();
  const isLoading = useIsLoading('confirmSubscriptionSelectionDuringActivate');
  const [isAsking, setAsking] = useState(false);

  function activateNewSim() {
    dispatch(setNextActionSwapSim('selectSubscription'));
    dispatch(goToSimActivation());
  }

  return (
    <FooterPage>
      <ListSelection title={t('signUp')} onPress={() => dispatch(goToSignUp())} />
      <ListSelection title={t('activateNew')} hideSeparator onPress={() => setAsking(true)} />
      <WhichSimDialog
        visible={isAsking}
        isLoading={isLoading}
        onNewSim={activateNewSim}
        onExistingSim={() => dispatch(startSimSwap())}
        onClose={() => setAsking(false)}
      />
    </FooterPage>
  );
}

import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { isLoggedInSelector } from '@/features/account/state';
import { isEsimSelector } from '@/features/lines/state';
import { t } from '@/i18n';
import { ConfirmationDialog } from '@/kit';
import { reset, type RouteName, type ScreenProps } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { clearContinueActivationCheckpoint, lastCheckpointSelector, startActivation } from '../state';

interface Guard {
  onlySignedIn?: boolean;
  keepsCheckpoint?: boolean;
}

const guards: Partial<Record<string, Guard>> = {
  recommendedPlanDuringActivate: { onlySignedIn: true },
  recommendedPlanDuringConfirmation: { onlySignedIn: true },
  customiseValidityDuringActivate: { onlySignedIn: true },
  chooseNumberDuringActivate: {},
  identityRequirements: { onlySignedIn: true, keepsCheckpoint: true },
  confirmPlanDuringActivate: {},
} satisfies Partial<Record<RouteName, Guard>>;

/**
 * Asks before the customer goes back in a resumed activation, whose earlier pages aren't open, and then starts it
 * again. Does nothing on pages that a resumed activation doesn't open.
 */
export function ActivationBackGuard() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenProps['navigation']>();
  const { name, key } = useRoute();
  const guard = guards[name];
  const isGuarded = useAppSelector(
    state => !!guard && !!lastCheckpointSelector(state) && (!guard.onlySignedIn || isLoggedInSelector(state)),
  );
  const hasCard = !useAppSelector(isEsimSelector);
  const [isAsking, setAsking] = useState(false);

  useEffect(() => {
    if (!isGuarded) return;
    return navigation.addListener('beforeRemove', event => {
      const { type, source } = event.data.action;
      const isSwipe = type === 'POP' && source === key;
      if (!navigation.isFocused() || (type !== 'GO_BACK' && !isSwipe)) return;
      event.preventDefault();
      setAsking(true);
    });
  }, [isGuarded, navigation, key]);

  function startOver() {
    if (!guard?.keepsCheckpoint) dispatch(clearContinueActivationCheckpoint());
    setAsking(false);
    reset({ routes: [{ name: 'connected' }] });
    dispatch(startActivation({ purpose: 'newLine' }, { hasCard }));
  }

  return (
    <ConfirmationDialog
      opened={isAsking}
      icon="question"
      title={t('Dashboard.Orders.continueActivation.goBack')}
      confirmContent={t('Dashboard.Orders.continueActivation.directedBack')}
      confirmText="continue"
      confirm={startOver}
      cancel={() => setAsking(false)}
    />
  );
}

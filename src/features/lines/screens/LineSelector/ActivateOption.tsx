import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { AppConfig } from '@/config';
import { customerIsLegacySelector } from '@/features/account/state';
import { CARD } from '@/features/dashboard/components';
import { hasVisibleSubscriptionsSelector, subscriptionsToActivateWithPlanSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { Icon, ListItemOption, useThemeColors } from '@/kit';
import { navigate } from '@/services/navigation';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { WhichLineDialog } from '../../components';
import { setNextActionSwapSim } from '../../state';
import { startSimSwap } from '../shared/startSimSwap';
import { WhichSimDialog } from '../shared/WhichSimDialog';

/** The way to the activation: of a new line, of one that was ordered, or of a replacement SIM. */
export function ActivateOption() {
  const dispatch = useAppDispatch();
  const { colors } = useThemeColors();
  const hasLines = useAppSelector(hasVisibleSubscriptionsSelector);
  const waitingLines = useAppSelector(state => subscriptionsToActivateWithPlanSelector(state, false));
  const customerIsLegacy = useAppSelector(customerIsLegacySelector);
  const [dialog, setDialog] = useState<'whichSim' | 'whichLine'>();
  const closeDialog = () => setDialog(undefined);

  function activateNewSim() {
    if (waitingLines.length > 0) return setDialog('whichLine');
    dispatch(setNextActionSwapSim('selectSubscription'));
    navigate('activate');
  }

  function activateReplacement() {
    const screen = customerIsLegacy ? 'selectSimType' : 'requiredToActivateSim';
    dispatch(startSimSwap({ screen, params: { shortInfo: true } }));
  }

  function onPress() {
    if (!AppConfig.canActivateSIM) activateReplacement();
    else if (hasLines) setDialog('whichSim');
    else activateNewSim();
  }

  return (
    <>
      <ListItemOption
        icon="check"
        iconSize={16}
        iconWidth={32}
        title={t(AppConfig.canActivateSIM ? 'activate' : 'activateReplacementSIM')}
        additionalRight={<Icon name="arrow-right" size={18} color={colors.textPrimary} />}
        onPress={onPress}
        style={styles.option}
      />
      <WhichSimDialog
        visible={dialog === 'whichSim'}
        onNewSim={activateNewSim}
        onExistingSim={activateReplacement}
        onClose={closeDialog}
      />
      <WhichLineDialog visible={dialog === 'whichLine'} lines={waitingLines} onClose={closeDialog} />
    </>
  );
}

const styles = StyleSheet.create({ option: { marginBottom: 12, borderRadius: CARD.radius } });

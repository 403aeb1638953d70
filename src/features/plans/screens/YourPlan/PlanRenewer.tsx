import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { currentSubscriptionValiditySelector, isPaidBeyondThisCycleSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ConfirmationDialog, CS, GenericPostRequestModal, Switch, Text } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { isChangingModeSelector, isSubscriptionEnabledSelector, switchMode } from '../../state';

/** The auto-renewal switch of the current line. A line that is paid beyond this cycle renews whatever is wished. */
export function PlanRenewer() {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(isSubscriptionEnabledSelector);
  const isChangingMode = useAppSelector(isChangingModeSelector);
  const isPaidAhead = useAppSelector(currentSubscriptionValiditySelector) !== null;
  const mustRenew = useAppSelector(isPaidBeyondThisCycleSelector);
  const [isLocked, setLocked] = useState(false);
  const [isAsking, setAsking] = useState(false);

  function move(on: boolean) {
    if (mustRenew) setLocked(true);
    else if (on) dispatch(switchMode(true));
    else setAsking(true);
  }

  function turnOff() {
    setAsking(false);
    if (isOn) dispatch(switchMode(false));
  }

  const label = t('Dashboard.PlanRenewer.autoRenew');
  return (
    <View style={styles.renewer}>
      <View style={styles.row}>
        <Text aria-hidden bold gray style={CS.flex}>
          {label}
        </Text>
        <Switch
          aria-label={label}
          value={isOn === true}
          // Until the line's first load has ended, the switch doesn't know its position.
          disabled={isOn === null || isChangingMode || isLocked}
          onColor={isPaidAhead ? currentTheme.primaryShimmer : undefined}
          onValueChange={move}
        />
      </View>
      {isLocked && (
        <Text role="alert" bold primary size={12}>
          {t('Dashboard.PlanRenewer.onUpfrontValidity')}
        </Text>
      )}
      <ConfirmationDialog
        opened={isAsking}
        icon="exclamation-mark"
        title={t('confirmContent')}
        confirmContent={t('Dashboard.PlanRenewer.confirmTurnOffAutoContent')}
        confirmText={t('Dashboard.PlanRenewer.turnOff')}
        confirm={turnOff}
        cancel={() => setAsking(false)}
      />
      <GenericPostRequestModal loadingSelector="switchPlanMode" />
    </View>
  );
}

const styles = StyleSheet.create({
  renewer: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});

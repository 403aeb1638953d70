/*
 * Lets the customer switch the automatic renewal of the current line on or off. A press goes to
 * `move`, which either locks the switch, turns the renewal on at once, or opens a dialog whose
 * confirmation calls `turnOff`. The switch draws the store's value and not the press, so it keeps
 * its position until the store changes. Two local flags hold the rest: whether the dialog is open,
 * and whether the switch is locked.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { currentSubscriptionValiditySelector, isPaidBeyondThisCycleSelector } from '@/features/dashboard/state';
import { t } from '@/i18n';
import { ConfirmationDialog, CS, EmphasizedSubText, GenericPostRequestModal, Switch, Text } from '@/kit';
import { useAppDispatch, useAppSelector } from '@/services/store';

import { useBookedPlan } from '../useBookedPlan';
import { isChangingModeSelector, isSubscriptionEnabledSelector, switchMode } from '../../state';

/**
 * The auto-renewal switch of the current line. A line that is paid ahead beyond this cycle always renews, so its switch
 * can't be moved.
 */
export function PlanRenewer() {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(isSubscriptionEnabledSelector);
  const isChangingMode = useAppSelector(isChangingModeSelector);
  // This only colours the switch. Whether it may move depends on `mustRenew`.
  const isPaidAhead = useAppSelector(currentSubscriptionValiditySelector) !== null;
  const mustRenew = useAppSelector(isPaidBeyondThisCycleSelector);
  const bookedPlan = useBookedPlan();
  // Nothing sets this back to false: after the first refused press, the switch stays disabled and
  // the explanation stays visible until the component is unmounted.
  const [isLocked, setLocked] = useState(false);
  const [isAsking, setAsking] = useState(false);

  // `mustRenew` is tested first, so that such a line sends no request in either direction.
  function move(on: boolean) {
    if (mustRenew) setLocked(true);
    else if (on) dispatch(switchMode(true));
    else setAsking(true);
  }

  function turnOff() {
    setAsking(false);
    // The store may have changed while the dialog was open. Without this test, a line that is
    // already off would be sent the request again.
    if (isOn) dispatch(switchMode(false));
  }

  const label = t('Dashboard.PlanRenewer.autoRenew');
  // With a booked plan, the dialog first names it and says that it is cancelled, then asks the
  // question after an empty line. Otherwise the list has one entry and the text has no empty line
  // in front.
  const question = [
    ...(bookedPlan ? [`${bookedPlan} ${t('Dashboard.PlanRenewer.bookedPlanIsCancelled')}`] : []),
    t('Dashboard.PlanRenewer.confirmTurnOffAutoContent'),
  ].join('\n\n');
  return (
    <View style={styles.renewer}>
      <View style={styles.row}>
        <Text aria-hidden bold gray style={CS.flex}>
          {label}
        </Text>
        <Switch
          aria-label={label}
          value={isOn === true}
          // `isOn` is null until the line has loaded for the first time.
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
        confirmContent={<EmphasizedSubText gray textAlign="center" text={question} />}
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

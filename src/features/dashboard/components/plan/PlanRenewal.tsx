import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { isSubscriptionEnabledSelector, nextPlanSelector } from '@/features/plans/state';
import { ActivityIndicator, CS, EmphasizedSubText, quietTextColor, SIZE, Text, useThemeColors } from '@/kit';
import { phoneDaysLeft } from '@/services/format/days';
import { useAppSelector } from '@/services/store';

import {
  currentSubscriptionSelector,
  isPaidBeyondThisCycleSelector,
  isSubscriptionOFF,
  lineStateOf,
} from '../../state';
import { getFutureStatusText, renewalMomentText } from './renewalTexts';

/** The space before the time. After a full date it can't break, so the line breaks before "at" instead. */
const BEFORE_TIME = / (?=\S+$)/;

interface PlanRenewalProps {
  /** Shows the number of days instead of the date. */
  showRemainingDay?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** When the current line's plan renews, changes or ends. */
export function PlanRenewal({ showRemainingDay = false, style }: PlanRenewalProps) {
  const { dark, colors } = useThemeColors();
  const subscription = useAppSelector(currentSubscriptionSelector);
  const isSwitchOn = useAppSelector(isSubscriptionEnabledSelector);
  const hasNextPlan = useAppSelector(nextPlanSelector) !== null;
  const refreshes = useAppSelector(isPaidBeyondThisCycleSelector);
  const isLineOFF = subscription !== null && isSubscriptionOFF(subscription);
  if (!subscription || (!subscription.plan && !isLineOFF)) return <ActivityIndicator style={style} />;
  // Nothing renews while a line is suspended.
  if (!isLineOFF && lineStateOf(subscription) !== 'inUse') return null;

  const date = isLineOFF ? subscription.terminationDateTime : subscription.nextRenewalDate;
  const wording = getFutureStatusText({
    days: date == null ? null : phoneDaysLeft(date),
    hasNextPlan,
    isLineOFF,
    // The auto-renewal's state is only known at the end of the first load.
    isModeOn: isSwitchOn ?? subscription.renewalStatus === 'ON',
    absolute: !showRemainingDay,
    refreshes,
  });
  return (
    <View accessible style={style}>
      <Text size={12} color={quietTextColor(dark)} textAlign="right">
        {wording}
      </Text>
      {date != null && (
        <EmphasizedSubText
          text={renewalMomentText(date, showRemainingDay).replace(BEFORE_TIME, showRemainingDay ? ' ' : '\u00a0')}
          size={12}
          color={quietTextColor(dark)}
          style={styles.moment}
          emphStyle={[CS.textBold, styles.day, { color: colors.textGray }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  moment: { marginTop: 3, textAlign: 'right' },
  day: { fontSize: SIZE(13, 'text') },
});

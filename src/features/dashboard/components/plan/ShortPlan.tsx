/*
 * Shows the current line's plan as a name, a validity if there is one, and the amounts in one
 * text. planSummaryOf supplies the wording, and this component only chooses between the plan, a
 * fixed text for a line that is off, and a spinner.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { ActivityIndicator, quietTextColor, Text, useThemeColors } from '@/kit';
import { unbroken } from '@/services/format/texts';
import { useAppSelector } from '@/services/store';

import { currentSubscriptionSelector, isSubscriptionOFF } from '../../state';
import { planSummaryOf } from './planSummary';

/** The line may break after a separator, but not inside an amount. */
const inOneLine = (amounts: readonly string[]) => amounts.map(unbroken).join('\u00a0| ');

/** The current line's plan in a few words. */
export function ShortPlan({ showSpeed, style }: { showSpeed?: boolean; style?: StyleProp<ViewStyle> }) {
  const { dark } = useThemeColors();
  const subscription = useAppSelector(currentSubscriptionSelector);

  // Checked before the plan, so that a line that is off and has no plan shows its text and not an
  // endless spinner.
  if (subscription && isSubscriptionOFF(subscription)) {
    return (
      <View style={style}>
        <Text color={currentTheme.modeOffNoSubscription}>{t('Dashboard.Plan.shortPlanLineOff')}</Text>
      </View>
    );
  }
  if (!subscription?.plan) return <ActivityIndicator style={style} />;

  // The check above narrows only `subscription.plan`, so the plan is put in again to satisfy the
  // type that planSummaryOf asks for.
  const { name, validity, amounts } = planSummaryOf({ ...subscription, plan: subscription.plan }, showSpeed);
  return (
    <View accessible style={[styles.lines, style]}>
      <Text bold gray size={13}>
        {name}
      </Text>
      {!!validity && (
        <Text bold gray size={12}>
          {validity}
        </Text>
      )}
      <Text size={12} color={quietTextColor(dark)}>
        {inOneLine(amounts)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ lines: { gap: 3 } });

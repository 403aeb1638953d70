import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, EmphasizedSubText, Heading, TermsLine, Text } from '@/kit';

import { ChoiceCard } from '../../components/ChoiceCard';
import type { Moment } from './useConfirmation';

interface MomentSectionProps {
  offersNow: boolean;
  /** The date as text. Null if the plan can't change with the renewal. */
  renewalDate: string | null;
  /** A text about the plan that is already booked for the renewal. */
  bookedPlan?: string;
  chosen?: Moment;
  onChoose: (moment: Moment) => void;
}

export function MomentSection({ offersNow, renewalDate, bookedPlan, chosen, onChoose }: MomentSectionProps) {
  const title = t('Dashboard.Plan.whenApplychanges');
  const row = (moment: Moment, text: string) => (
    <ChoiceCard role="radio" selected={moment === chosen} onPress={() => onChoose(moment)}>
      <Text bold gray style={[CS.flex, styles.text]}>
        {text}
      </Text>
    </ChoiceCard>
  );
  return (
    <View style={styles.section}>
      <Heading gray size={16}>
        {title}
      </Heading>
      <View role="radiogroup" aria-label={title} style={styles.rows}>
        {offersNow && row('now', t('Dashboard.Plan.changePlanNow'))}
        {!!renewalDate && row('later', t('Dashboard.Plan.changePlanLater', { value: renewalDate }))}
      </View>
      {!!bookedPlan && <EmphasizedSubText gray size={13} text={bookedPlan} />}
      <TermsLine />
    </View>
  );
}

/** Replaces the choice for a line that is paid ahead beyond this cycle: its plan can change only at once. */
export const ChangesAtOnce = () => (
  <View style={styles.rows}>
    <Text bold uppercase gray size={13} textAlign="center">
      {t('Dashboard.Plan.changeImmediately')}
    </Text>
    <Text gray size={12} textAlign="center">
      {t('Dashboard.Plan.scheduledChangeAvailable')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12 },
  rows: { gap: 8 },
  text: { paddingVertical: 6 },
});

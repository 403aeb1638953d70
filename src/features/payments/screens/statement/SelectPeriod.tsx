/*
 * Offers the periods as radio buttons, with the dates of the current choice below them. It keeps
 * no state: the parent passes the period in, and each action goes back through a callback.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import { FullButton, Heading, ListItemRadio, quietTextColor, Text, useThemeColors } from '@/kit';

import { DateBoxes } from './DateBoxes';
import { labelOf, PERIOD_KEYS, type PeriodKey, type StatementPeriod } from './periods';

interface SelectPeriodProps {
  period: StatementPeriod;
  onChoose: (key: PeriodKey) => void;
  /**
   * Pressing either date box opens the calendar without changing the chosen period first.
   */
  onShowCalendar: () => void;
  /**
   * The parent asks for confirmation at this point, so pressing the button doesn't yet mail
   * anything.
   */
  onSend: () => void;
}

export function SelectPeriod({ period, onChoose, onShowCalendar, onSend }: SelectPeriodProps) {
  const { dark } = useThemeColors();
  // Used twice, as the visible heading and as the name of the radio group for screen readers.
  const title = t('Dashboard.Payments.selectPeriod');
  return (
    <>
      <Heading gray size={18}>
        {title}
      </Heading>
      <View role="radiogroup" aria-label={title} style={styles.grid}>
        {PERIOD_KEYS.map(key => (
          <ListItemRadio
            key={key}
            title={t(labelOf(key))}
            selected={key === period.key}
            iconSize={22}
            onSelect={() => onChoose(key)}
            style={styles.option}
          />
        ))}
      </View>
      <DateBoxes start={period.start} end={period.end} onPress={onShowCalendar} />
      <FullButton gradient text={t('Dashboard.Payments.emailStatement')} onPress={onSend} marginStyle={styles.send} />
      <Text size={12} textAlign="center" color={quietTextColor(dark)}>
        {t('Dashboard.Payments.statementRequest')}
      </Text>
    </>
  );
}

/**
 * Options of half the width wrap into two columns.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  option: { width: '50%', gap: 10, padding: 0, paddingVertical: 10, backgroundColor: currentTheme.transparent },
  send: { marginTop: 8 },
});

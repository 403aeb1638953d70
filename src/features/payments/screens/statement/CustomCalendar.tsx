/*
 * Lets the customer mark a period on a month calendar. Taps change a local draft, which the date
 * boxes and the marked days both follow, and "Apply" hands it to the parent. Until the calendar's
 * script has loaded, a list state with a retry takes its place.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { CS, FullButton, Heading, ListState, quietTextColor, SecondaryFullButton, Text, useThemeColors } from '@/kit';
import { onDemand } from '@/services/onDemand';

import { DateBoxes } from './DateBoxes';
import { afterTap, calendarBounds, daysOf, type DayRange } from './periods';

export const useMonthCalendar = onDemand(() => import('./MonthCalendar'));

interface CustomCalendarProps {
  /**
   * The parent calls the hook and passes the result, so loading can start before this component
   * appears.
   */
  calendar: ReturnType<typeof useMonthCalendar>;
  dateRange: DayRange;
  onApply: (range: DayRange) => void;
  onBack: () => void;
}

/** The customer chooses a first and a last day here. The choice counts only once she presses "Apply". */
export function CustomCalendar({
  calendar: { module, status, retry },
  dateRange,
  onApply,
  onBack,
}: CustomCalendarProps) {
  const { dark } = useThemeColors();
  // A draft copied once from the prop; going back discards it. While it has no last day, the box
  // shows the latest day allowed.
  const [range, setRange] = useState(dateRange);
  // The initialiser runs once, so the limits stay the same for as long as the calendar is open.
  const [bounds] = useState(calendarBounds);

  return (
    <>
      <View>
        <Heading gray size={18}>
          {t('Dashboard.Payments.customDateTitle')}
        </Heading>
        <Text size={12} mt={4} color={quietTextColor(dark)}>
          {t('Dashboard.Payments.customDateSubtext')}
        </Text>
      </View>
      <DateBoxes start={range.startDate} end={range.endDate ?? bounds.maxDate} />
      <View style={styles.month}>
        {module ? (
          <module.MonthCalendar
            {...bounds}
            opensAt={dateRange.startDate}
            markedDays={daysOf(range)}
            onPressDay={day => setRange(before => afterTap(before, day))}
          />
        ) : (
          <ListState compact status={status} placeholders={{ count: 7, height: 34 }} onRetry={retry} />
        )}
      </View>
      <View style={styles.buttons}>
        <SecondaryFullButton text={t('back')} onPress={onBack} marginStyle={CS.flex} />
        <FullButton gradient text={t('apply')} onPress={() => onApply(range)} marginStyle={CS.flex} />
      </View>
    </>
  );
}

/**
 * The 332 is made up of MonthCalendar's sizes: 44 for the title row, 24 for the day names and six
 * weeks of 44, so 44 + 24 + 264.
 */
const styles = StyleSheet.create({
  // Room for six weeks, so that the arrows don't move from month to month.
  month: { minHeight: 332 },
  buttons: { flexDirection: 'row', gap: 12 },
});

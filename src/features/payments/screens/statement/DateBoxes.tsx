/*
 * Shows two dates as equally wide boxes with a dash between them. With onPress both boxes act as
 * buttons for the same action; without it they only display the dates.
 */
import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { dayjs, t, type DateInput } from '@/i18n';
import { Button, Text } from '@/kit';

interface DateBoxesProps {
  start: DateInput;
  end: DateInput;
  onPress?: () => void;
}

/** The first and the last day of a period, side by side. */
export function DateBoxes({ start, end, onPress }: DateBoxesProps) {
  // The visible text is just a date, so a box that can be pressed gets a label that also says
  // whether it is the first or the last day.
  function box(which: 'firstDay' | 'lastDay', day: DateInput) {
    const date = dayjs(day).format('DD/MM/YYYY');
    return (
      <Button
        {...(onPress && { 'aria-label': t(`Dashboard.Payments.${which}`, { date }) })}
        activeOpacity={0.6}
        onPress={onPress}
        style={styles.box}
      >
        <Text medium gray>
          {date}
        </Text>
      </Button>
    );
  }
  return (
    <View style={styles.row}>
      {box('firstDay', start)}
      <Text gray>–</Text>
      {box('lastDay', end)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: currentTheme.inactive,
  },
});

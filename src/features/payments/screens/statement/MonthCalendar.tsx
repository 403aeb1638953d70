// The library's header and days don't work with a keyboard or a screen reader, so this file replaces them.
import { createContext, use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Calendar, { type CalendarProps } from 'react-native-calendars/src/calendar';
import { getDefaultLocale } from 'react-native-calendars/src/services';

import { currentTheme } from '@/config/themes';
import { dayjs, t } from '@/i18n';
// Not from the kit's index: the bundler moves modules that two on-demand scripts share into the first script.
import { Button } from '@/kit/buttons/Button';
import { Icon } from '@/kit/icons/Icon';
import { useAnnouncement } from '@/kit/text/LiveRegion';
import { VelmoraText as Text } from '@/kit/text/VelmoraText';
import { quietTextColor, readableOn } from '@/kit/theme/readable';
import { useThemeColors } from '@/kit/theme/ThemeColors';

/** All days have the format "YYYY-MM-DD". */
interface MonthCalendarProps {
  minDate: string;
  /**
   * Also counts as today: Day announces this date as "today" and sets it in bold, so the caller
   * has to pass the current day.
   */
  maxDate: string;
  /**
   * Decides the month shown first. CustomCalendar passes the start of the applied period, not of
   * the draft, so a tap doesn't change it.
   */
  opensAt: string;
  /** All days of one period, without gaps. */
  markedDays: readonly string[];
  /**
   * Receives the day in the same format. Days outside the limits are disabled and don't get here.
   */
  onPressDay: (day: string) => void;
}

/**
 * The height of a day and the size of an arrow. The radius of 22 in the styles is half of it, and
 * CustomCalendar's minimum height counts on it as well.
 */
const DAY_SIZE = 44;

/**
 * The translations must list the months from January on, as Header looks them up by getMonth(),
 * where January is 0. Being a function, it reads the language at the time of the call.
 */
const monthNames = () => Object.values(t('Dashboard.Payments.monthNames'));
const dayNames = () => Object.values(t('Dashboard.Payments.dayNames'));

/** The library doesn't pass our props on to its header and days, so they read them from here. */
const Choice = createContext<MonthCalendarProps | undefined>(undefined);

interface HeaderProps {
  /**
   * Only these two methods of the library's date object are used here.
   */
  month: { getFullYear: () => number; getMonth: () => number };
  addMonth: (count: number) => void;
}

function Header({ month, addMonth }: HeaderProps) {
  const { dark, colors } = useThemeColors();
  const { minDate, maxDate } = use(Choice) ?? {};
  // A plain Date on the first of the month, which dayjs can compare with the limits.
  const shown = new Date(month.getFullYear(), month.getMonth());
  const title = `${monthNames()[shown.getMonth()]} ${shown.getFullYear()}`;
  useAnnouncement(title, title);

  function arrow(step: -1 | 1, limit?: string) {
    // Only the month counts. With a minDate of 2024-03-15 the back arrow is disabled throughout
    // March, although the limit lies in the middle of it. As each press moves one month, the
    // customer can't step over a limit.
    const isAtLimit = dayjs(limit).isSame(shown, 'month');
    return (
      <Button
        aria-label={t(step < 0 ? 'Dashboard.Payments.previousMonth' : 'Dashboard.Payments.nextMonth')}
        disabled={isAtLimit}
        activeOpacity={0.6}
        onPress={() => addMonth(step)}
        style={[styles.arrow, isAtLimit && styles.disabled]}
      >
        <Icon name={step < 0 ? 'arrow-left' : 'arrow-right'} size={22} color={colors.linePrimary} />
      </Button>
    );
  }

  return (
    <View>
      <View style={styles.row}>
        {arrow(-1, minDate)}
        <Text bold gray size={16} aria-live="polite" style={styles.centred}>
          {title}
        </Text>
        {arrow(1, maxDate)}
      </View>
      <View aria-hidden style={[styles.row, styles.dayNames]}>
        {dayNames().map((name, position) => (
          <Text key={position} medium size={12} color={quietTextColor(dark)} style={styles.centred}>
            {name}
          </Text>
        ))}
      </View>
    </View>
  );
}

/**
 * The library passes a marking only for days in markedDates, so its presence alone means that the
 * day is chosen. The first and last days also get round ends and bold text.
 */
const Day: CalendarProps['dayComponent'] = function Day({ date, marking }) {
  const { colors } = useThemeColors();
  const choice = use(Choice);
  // Must stay below the hooks, as React needs them to run in the same order on every render.
  if (!date || !choice) return null;

  const day = date.dateString;
  const isToday = day === choice.maxDate;
  // Comparing strings works because the format puts the year first and pads with zeros:
  // "2024-09-30" < "2024-10-01".
  const isOutside = day < choice.minDate || day > choice.maxDate;
  // The cell shows just the number of the day, so a screen reader gets the full date.
  const name = dayjs(day).format('D MMMM YYYY');
  return (
    <Button
      role="checkbox"
      aria-checked={marking !== undefined}
      aria-label={isToday ? `${t('Dashboard.Payments.today')}, ${name}` : name}
      disabled={isOutside}
      activeOpacity={0.6}
      onPress={() => choice.onPressDay(day)}
      style={[styles.day, isOutside && styles.disabled]}
    >
      <View
        style={[
          styles.mark,
          { backgroundColor: marking?.color },
          marking?.startingDay && styles.firstMark,
          marking?.endingDay && styles.lastMark,
        ]}
      >
        <Text
          bold={isToday || marking?.startingDay || marking?.endingDay}
          color={marking?.textColor ?? colors.textGray}
        >
          {date.day}
        </Text>
      </View>
    </Button>
  );
};

/**
 * Of three days, the one at index 0 gets the round start and the one at index 2 the round end. A
 * single day is both first and last, so it is round on both sides. The order of the days therefore
 * matters. An empty list marks nothing.
 */
function marksOf(days: readonly string[]): CalendarProps['markedDates'] {
  const look = { color: currentTheme.primaryColor, textColor: readableOn(currentTheme.primaryColor) };
  return Object.fromEntries(
    days.map((day, index) => [day, { ...look, startingDay: index === 0, endingDay: index === days.length - 1 }]),
  );
}

export function MonthCalendar(props: MonthCalendarProps) {
  // The library announces each month with its own names, so give it those of the app's language.
  useEffect(() => {
    // Changes the library's shared locale object in place, so other calendars that use the default
    // locale see these names too. The effect has no dependency list: it runs after each render and
    // so follows a change of language.
    Object.assign(getDefaultLocale(), {
      monthNames: monthNames(),
      dayNames: dayNames(),
      dayNamesShort: dayNames(),
      today: t('Dashboard.Payments.today'),
    });
  });

  return (
    <Choice value={props}>
      <Calendar
        hideExtraDays
        current={props.opensAt}
        markingType="period"
        markedDates={marksOf(props.markedDays)}
        customHeader={Header}
        dayComponent={Day}
        theme={{ calendarBackground: currentTheme.transparent, weekVerticalMargin: 0 }}
        style={styles.calendar}
      />
    </Choice>
  );
}

/**
 * A mark is 38 high, the day's 44 less 3 of padding above and below. The radius of 22 is more than
 * half of that, so the ends are fully round. The padding is only vertical, so that neighbouring
 * marks join into one band.
 */
const styles = StyleSheet.create({
  calendar: { paddingLeft: 0, paddingRight: 0 },
  row: { flexDirection: 'row', alignItems: 'center' },
  centred: { flex: 1, textAlign: 'center' },
  arrow: { width: DAY_SIZE, height: DAY_SIZE, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  dayNames: { height: 24 },
  day: { alignSelf: 'stretch', height: DAY_SIZE, paddingVertical: 3 },
  disabled: { opacity: 0.3 },
  mark: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  firstMark: { borderTopStartRadius: 22, borderBottomStartRadius: 22 },
  lastMark: { borderTopEndRadius: 22, borderBottomEndRadius: 22 },
});

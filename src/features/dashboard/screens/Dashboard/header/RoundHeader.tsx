import { Image, StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { currentTheme } from '@/config/themes';
import { customerBirthdateSelector, customerFullNameSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { Text, usePageStart } from '@/kit';
import { eventsSelector } from '@/services/events';
import { FormatService } from '@/services/format';
import { useAppSelector } from '@/services/store';

import { hasRefreshedAtLeastOnceSelector } from '../../../state';
import { dashboardColumn } from '../measures';
import { Bell } from './Bell';
import { HeaderPicture, useHeaderPicture } from './HeaderPicture';
import { HeaderText } from './HeaderText';
import { LineSelector } from './LineSelector';

const { white } = currentTheme;

/** The balloons are between the bell and the line. */
const BALLOONS = { top: 86, width: 105, height: 90 };

/** The greeting and the current line. The picture behind them reaches further down, behind the first card. */
export function RoundHeader({ onLineLayout }: { onLineLayout: (event: LayoutChangeEvent) => void }) {
  const name = useAppSelector(customerFullNameSelector);
  const birthdate = useAppSelector(customerBirthdateSelector);
  const hasLoaded = useAppSelector(hasRefreshedAtLeastOnceSelector);
  // Draws again when the platform's celebrations have loaded. `FormatService` reads them without a hook.
  useAppSelector(eventsSelector);

  const isBirthdayMonth = FormatService.isBirthdayMonth(birthdate);
  const isFestive = isBirthdayMonth || FormatService.isCelebrationDay();
  const picture = useHeaderPicture(isBirthdayMonth);
  const beforeName = FormatService.formatGreetings(birthdate, true);
  // A customer has no name until the first identity check.
  const greeting = hasLoaded && !name?.trim() ? beforeName.replace(/,$/, '!') : beforeName;

  return (
    <View>
      <HeaderPicture {...picture} />
      {isBirthdayMonth && <Image aria-hidden source={currentTheme.birthdayBalloons} style={styles.balloons} />}
      <View style={[styles.top, isFestive && styles.festiveTop, isBirthdayMonth && styles.birthdayTop]}>
        <View style={styles.greetingRow}>
          <View {...usePageStart()} role="heading" aria-level={1} style={styles.greeting}>
            <HeaderText text={greeting} expectedWidth={140} capitalize size={18} color={white} />
            <HeaderText
              text={name ?? (hasLoaded ? '' : undefined)}
              expectedWidth={150}
              capitalize
              bold
              size={18}
              color={white}
            />
          </View>
          <Bell color={white} />
        </View>
      </View>
      <View onLayout={onLineLayout} style={dashboardColumn}>
        <LineSelector
          color={white}
          style={styles.line}
          hint={
            <Text bold uppercase size={12} color={white}>
              {t('Dashboard.ManageLines.title')}
            </Text>
          }
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  top: { ...dashboardColumn, paddingTop: 26, paddingBottom: 20 },
  festiveTop: { paddingTop: 36, paddingBottom: 50 },
  birthdayTop: { minHeight: BALLOONS.top + BALLOONS.height },
  balloons: { position: 'absolute', end: 0, ...BALLOONS },
  greetingRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  greeting: { flex: 1 },
  line: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
  },
});

import { Image, StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { currentTheme } from '@/config/themes';
import { customerBirthdateSelector, customerFullNameSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { Text, useFrame, useThemeColors } from '@/kit';
import { eventsSelector } from '@/services/events';
import { FormatService } from '@/services/format';
import { resolveImageDimensions } from '@/services/format/imageSize';
import { useAppSelector } from '@/services/store';

import { hasRefreshedAtLeastOnceSelector } from '../../../state';
import { PAGE_INSET } from '../measures';
import { Bell } from './Bell';
import { HeaderText } from './HeaderText';
import { LineSelector } from './LineSelector';

const { white } = currentTheme;

const TALLEST_PICTURE = 350;
/** The share of a festive picture that its decorations take from the top. The line stands below them. */
const DECORATED = 0.58;

function usePicture(isBirthdayMonth: boolean) {
  const { dark } = useThemeColors();
  const frame = useFrame();
  const birthday = dark ? currentTheme.backgroundDashboardDarkBirthday : currentTheme.backgroundDashboardBirthday;
  const source = isBirthdayMonth ? birthday : FormatService.dashboardBackground(dark);
  const { width, height } = resolveImageDimensions(source);
  return {
    source,
    height: width && height ? Math.min((frame.width * height) / width, TALLEST_PICTURE) : TALLEST_PICTURE,
  };
}

/** The greeting and the current line. Its picture reaches further down than they do, behind what follows. */
export function RoundHeader({ onLineLayout }: { onLineLayout: (event: LayoutChangeEvent) => void }) {
  const { colors } = useThemeColors();
  const name = useAppSelector(customerFullNameSelector);
  const birthdate = useAppSelector(customerBirthdateSelector);
  const hasLoaded = useAppSelector(hasRefreshedAtLeastOnceSelector);
  // The format service reads the platform's celebrations by itself; they may arrive after the first draw.
  useAppSelector(eventsSelector);

  const isBirthdayMonth = FormatService.isBirthdayMonth(birthdate);
  const isFestive = isBirthdayMonth || FormatService.isCelebrationDay();
  const { source, height } = usePicture(isBirthdayMonth);
  const greeting = FormatService.formatGreetings(birthdate, true);

  return (
    <View>
      {/* What iOS uncovers when the page is pulled down. */}
      <View style={[styles.aboveThePage, { backgroundColor: colors.header }]} />
      <Image aria-hidden source={source} resizeMode="stretch" style={[styles.picture, { height }]} />
      <View style={[styles.top, isFestive && { minHeight: height * DECORATED }]}>
        <View style={styles.greetingRow}>
          <View accessible role="heading" style={styles.greeting}>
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
      <View onLayout={onLineLayout}>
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
  aboveThePage: { position: 'absolute', bottom: '100%', width: '100%', height: 1000 },
  picture: { position: 'absolute', top: 0, width: '100%' },
  top: { paddingHorizontal: PAGE_INSET, paddingTop: 26, paddingBottom: 20 },
  greetingRow: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  greeting: { flex: 1 },
  line: {
    marginHorizontal: PAGE_INSET,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
});

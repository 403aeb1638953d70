import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { dayjs } from '@/i18n';
import { daysToMillis, platformNow } from '@/platform';

import { VelmoraText } from './VelmoraText';

const RELATIVE_DAYS = 3;

/** Says when something happened: in words such as "3 days ago" if it was lately, else as date and time. */
export function momentText(timestamp: number) {
  const moment = dayjs(timestamp);
  // If the clock is slow, the label must not say that this happened in the future.
  const now = Math.max(platformNow(), timestamp);
  return now - timestamp > RELATIVE_DAYS * daysToMillis() ? moment.format('lll') : moment.from(now);
}

export const DateTimeLabel = ({ timestamp, style }: { timestamp: number; style?: StyleProp<TextStyle> }) => (
  <VelmoraText style={[styles.label, style]}>{momentText(timestamp)}</VelmoraText>
);

// The font's space is so narrow that, at a small size, the year would run into the hour.
const styles = StyleSheet.create({ label: { letterSpacing: 0.3 } });

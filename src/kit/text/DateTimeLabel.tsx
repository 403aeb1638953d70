import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { dayjs } from '@/i18n';
import { daysToMillis, platformNow } from '@/platform';

import { VelmoraText } from './VelmoraText';

const RELATIVE_DAYS = 3;

/** When something happened: in relative words if lately, else as date and time. */
export function momentText(timestamp: number) {
  const moment = dayjs(timestamp);
  // A slow clock must not make a future of it.
  const now = Math.max(platformNow(), timestamp);
  return now - timestamp > RELATIVE_DAYS * daysToMillis() ? moment.format('lll') : moment.from(now);
}

export const DateTimeLabel = ({ timestamp, style }: { timestamp: number; style?: StyleProp<TextStyle> }) => (
  <VelmoraText style={[styles.label, style]}>{momentText(timestamp)}</VelmoraText>
);

// At a small size the font's narrow blank lets the year run into the hour.
const styles = StyleSheet.create({ label: { letterSpacing: 0.3 } });

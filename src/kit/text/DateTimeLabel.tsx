import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { dayjs } from '@/i18n';

import { VelmoraText } from './VelmoraText';

const RELATIVE_DAYS = 3;

/** A moment near now in relative words, any other as date and time. */
export function DateTimeLabel({ timestamp, style }: { timestamp: number; style?: StyleProp<TextStyle> }) {
  const moment = dayjs(timestamp);
  const isFar = Math.abs(moment.diff(dayjs(), 'hour', true)) > RELATIVE_DAYS * 24;
  return <VelmoraText style={[styles.label, style]}>{isFar ? moment.format('lll') : moment.fromNow()}</VelmoraText>;
}

// At a small size the font's narrow blank lets the year run into the hour.
const styles = StyleSheet.create({ label: { letterSpacing: 0.3 } });

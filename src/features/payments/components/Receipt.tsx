import { StyleSheet, View } from 'react-native';

import { currentTheme } from '@/config/themes';
import { dayjs } from '@/i18n';
import { IconRound, quietTextColor, Separator, Text, useThemeColors, type GlyphName } from '@/kit';

import { failedAmountStyle, FailedMark } from './FailedMark';

interface ReceiptRow {
  label: string;
  value: string;
}

interface ReceiptProps {
  glyph: GlyphName;
  amount: string;
  hasFailed?: boolean;
  rows: readonly ReceiptRow[];
}

/** Formats a time for a receipt. */
export const receiptTime = (time?: number) => (time ? dayjs(time).format('DD/MM/YYYY HH:mm:ss') : '-');

export function ReceiptLine({ label, value }: ReceiptRow) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.row}>
      <Text size={13} color={quietTextColor(dark)} style={styles.label}>
        {label}
      </Text>
      <Text selectable bold gray textAlign="right" style={styles.value}>
        {value}
      </Text>
    </View>
  );
}

/** Shows a payment: its amount, and its details in rows. */
export function Receipt({ glyph, amount, hasFailed, rows }: ReceiptProps) {
  const { dark, colors } = useThemeColors();
  return (
    <View>
      <View style={styles.head}>
        <IconRound
          gradient
          name={hasFailed ? 'wrong' : glyph}
          size={30}
          bgSize={64}
          bgColor={hasFailed ? colors.textLightGray : currentTheme.gradient.pastelBlue}
        />
        <Text bold gray size={30} textAlign="center" style={hasFailed && failedAmountStyle(dark)}>
          {amount}
        </Text>
        {hasFailed && <FailedMark />}
      </View>
      {rows.map(row => (
        <View key={row.label}>
          <Separator noMargin />
          <ReceiptLine {...row} />
        </View>
      ))}
      <Separator noMargin />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 12, paddingTop: 8, paddingBottom: 24 },
  row: { flexDirection: 'row', gap: 16, paddingVertical: 14 },
  label: { maxWidth: '50%', lineHeight: 20 },
  value: { flex: 1, lineHeight: 20 },
});

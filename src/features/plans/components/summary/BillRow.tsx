import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { brandTextColor, quietTextColor, Text, useThemeColors } from '@/kit';
import { priceText } from '@/services/format/prices';

import type { Bill } from '../../state';

interface BillRowProps {
  label: string;
  amount?: ReactNode;
  /** "saving" is coloured; "total" is the one row of a bill that stands out. */
  kind?: 'item' | 'saving' | 'total';
}

export function BillRow({ label, amount, kind = 'item' }: BillRowProps) {
  const { dark, colors } = useThemeColors();
  const color = kind === 'saving' ? brandTextColor(dark) : colors.textGray;
  const isTotal = kind === 'total';
  return (
    <View style={styles.row}>
      <Text bold={kind !== 'item'} size={isTotal ? 13 : 15} uppercase={isTotal} color={color} style={styles.label}>
        {label}
      </Text>
      <Text bold={kind !== 'item'} size={isTotal ? 20 : 15} color={color} textAlign="right">
        {amount}
      </Text>
    </View>
  );
}

export function BillSection({ title, children }: PropsWithChildren<{ title?: string }>) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.section}>
      {!!title && (
        <Text bold uppercase size={11} color={quietTextColor(dark)}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

/** The price of a month. If paying ahead makes it cheaper, the full price stands before it, crossed out. */
export function StruckPrice({ cents, instead }: { cents: number; instead: number }) {
  const { dark } = useThemeColors();
  return (
    <>
      {instead !== cents && (
        <>
          <Text size={12} color={quietTextColor(dark)} style={styles.struck}>
            {priceText(instead)}
          </Text>{' '}
        </>
      )}
      <Text bold gray size={15}>
        {priceText(cents)}
        {t('periodicity.MONTH.one')}
      </Text>
    </>
  );
}

/** Says how much tax the total above it includes. All rows of a bill include tax. */
export function TaxNote({ bill: { tax } }: { bill: Pick<Bill, 'tax'> }) {
  const { dark } = useThemeColors();
  return (
    tax > 0 && (
      <Text size={11} color={quietTextColor(dark)}>
        {t('tax.inclusiveDescription', { value: priceText(tax) })}
      </Text>
    )
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  label: { flex: 1 },
  section: { gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});

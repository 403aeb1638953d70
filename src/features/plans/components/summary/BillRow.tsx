import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t, toPrice } from '@/i18n';
import { brandTextColor, quietTextColor, Text, useThemeColors } from '@/kit';

/** Cents, as the current language writes a price. */
export const priceText = (cents: number) => toPrice(cents / 100);

interface BillRowProps {
  label: string;
  amount?: ReactNode;
  /** A saving is set off in colour. The total is the one row that stands out. */
  kind?: 'item' | 'saving' | 'total';
}

/** One line of a bill: what it is for, and its amount in the column of amounts. */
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

export function BillSection({ title, asCode, children }: PropsWithChildren<{ title?: string; asCode?: boolean }>) {
  const { dark } = useThemeColors();
  return (
    <View style={styles.section}>
      {!!title && (
        <Text bold uppercase={!asCode} size={11} color={quietTextColor(dark)}>
          {title}
        </Text>
      )}
      {children}
    </View>
  );
}

/** The monthly price with a validity's discount, behind the price without it. */
export function DiscountedMonth({ price, savings }: { price: number; savings: number }) {
  const { dark } = useThemeColors();
  return (
    <>
      {savings !== 0 && (
        <>
          <Text size={12} color={quietTextColor(dark)} style={styles.struck}>
            {priceText(price)}
          </Text>{' '}
        </>
      )}
      <Text bold gray size={15}>
        {priceText(price - savings)}
        {t('periodicity.MONTH.one')}
      </Text>
    </>
  );
}

export const SavingsRow = ({ savings }: { savings: number }) => (
  <BillRow kind="saving" label={t('SignUp.CustomiseValidity.savings')} amount={`- ${priceText(savings)}`} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  label: { flex: 1 },
  section: { gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});

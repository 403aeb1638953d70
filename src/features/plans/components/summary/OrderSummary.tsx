import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { OfferButton, quietTextColor, Separator, Text, useThemeColors, type FullButtonProps } from '@/kit';

import { upfrontPrice, validityTermsOf, type Validity } from '../../state';
import { BillRow, DiscountedMonth, priceText, SavingsRow } from './BillRow';

interface PriceBarProps extends Pick<FullButtonProps, 'isLoading' | 'onPress' | 'onLongPress' | 'delayLongPress'> {
  label?: string;
  /** In cents, with any promotion taken off. */
  totalPrice?: number;
  /** The cents that the button charges. They get a row of their own where they aren't the offer's price. */
  dueNow?: number;
  /** False brings the note that the price includes tax. Where it isn't known, only a checkout has the note. */
  isExemptedFromTax?: boolean;
  type?: 'confirmPlan';
  message?: string;
  additionalMessage?: string;
  /** Without it there is no button, and the page puts its own below. */
  buttonLabel?: string;
  buttonDisabled?: boolean;
}

function PriceBar({ children, ...props }: PropsWithChildren<PriceBarProps>) {
  const { isExemptedFromTax, type, message, additionalMessage, buttonLabel, buttonDisabled } = props;
  const { dark } = useThemeColors();
  const hasTaxNote = isExemptedFromTax === undefined ? type === 'confirmPlan' : !isExemptedFromTax;
  const notes = [hasTaxNote && t('tax.inclusiveDescription'), message].filter(note => typeof note === 'string');
  return (
    <View style={styles.bar}>
      <View testID="priceBar" aria-live="polite" style={styles.rows}>
        {children}
        {notes.map(note => (
          <Text key={note} size={11} color={quietTextColor(dark)}>
            {note}
          </Text>
        ))}
        {!!additionalMessage && (
          <Text bold primary size={12}>
            {additionalMessage}
          </Text>
        )}
      </View>
      {!!buttonLabel && (
        <OfferButton
          text={buttonLabel}
          disabled={buttonDisabled}
          isLoading={props.isLoading}
          onPress={props.onPress}
          onLongPress={props.onLongPress}
          delayLongPress={props.delayLongPress}
        />
      )}
    </View>
  );
}

interface TotalProps extends Pick<PriceBarProps, 'dueNow'> {
  label: string;
  cents: number;
  period?: string;
}

/** What is charged stands out, and stands last. */
function Total({ label, cents, period = '', dueNow = cents }: TotalProps) {
  const isAll = dueNow === cents;
  return (
    <>
      <BillRow kind={isAll ? 'total' : 'item'} label={label} amount={priceText(cents) + period} />
      {!isAll && <BillRow kind="total" label={t('dueNow')} amount={priceText(dueNow)} />}
    </>
  );
}

export type OrderSummaryProps = PriceBarProps & { hidePeriodicity?: boolean };

/** The price bar, for the footer of a `FooterPage`. */
export function OrderSummary({ hidePeriodicity, ...props }: OrderSummaryProps) {
  const cents = Math.max(0, props.totalPrice ?? 0);
  const period = hidePeriodicity ? '' : t('periodicity.MONTH.one');
  return (
    <PriceBar {...props}>
      <Total label={props.label ?? ''} cents={cents} period={period} dueNow={props.dueNow} />
    </PriceBar>
  );
}

/** The price bar of an offer that is paid ahead. `totalPrice` is that of one month. */
export function ValiditySummary({ validity, ...props }: PriceBarProps & { validity: Validity }) {
  const terms = validityTermsOf(validity);
  const monthly = Math.max(0, props.totalPrice ?? 0);
  const savings = (monthly * terms.discount) / 100;
  return (
    <PriceBar {...props}>
      <BillRow label={props.label ?? ''} amount={<DiscountedMonth price={monthly} savings={savings} />} />
      {savings !== 0 && <SavingsRow savings={savings} />}
      <Separator noMargin crossAxisMargin={2} />
      <Total
        label={t('SignUp.CustomiseValidity.totalPayment', { value: terms.days })}
        cents={upfrontPrice(monthly, terms)}
        dueNow={props.dueNow}
      />
    </PriceBar>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 12 },
  rows: { gap: 4 },
});

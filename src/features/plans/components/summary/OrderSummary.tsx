import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { LiveRegion, OfferButton, Separator, Text, type FullButtonProps } from '@/kit';
import { priceText } from '@/services/format/prices';

import type { Bill } from '../../state';
import { BillRow, StruckPrice, TaxNote } from './BillRow';

export interface OrderSummaryProps extends Pick<
  FullButtonProps,
  'isLoading' | 'onPress' | 'onLongPress' | 'delayLongPress'
> {
  label: string;
  bill: Bill;
  /** True for a purchase that isn't paid again each month. */
  hidePeriodicity?: boolean;
  /** The label of the first payment, shown if that differs from the monthly price. */
  dueLabel?: string;
  additionalMessage?: string;
  /** Drawn between the sums and the button. */
  children?: ReactNode;
  /** Without it the bar has no button, and the page draws its own below. */
  buttonLabel?: string;
  buttonDisabled?: boolean;
}

type Sums = Pick<OrderSummaryProps, 'label' | 'bill' | 'dueLabel'>;

/** The amount that is charged now always comes last, and stands out as the total. */
function Total({ label, cents, period = '', bill: { total }, dueLabel }: Sums & { cents: number; period?: string }) {
  const isAll = cents === total;
  return (
    <>
      <BillRow kind={isAll ? 'total' : 'item'} label={label} amount={priceText(cents) + period} />
      {!isAll && <BillRow kind="total" label={dueLabel ?? t('dueNow')} amount={priceText(total)} />}
    </>
  );
}

/** The rows of a plan that is paid ahead: the price of a month, the saving, and the total. */
function PaidAhead({ label, bill, dueLabel }: Sums) {
  const { total, fee, once, savings, days, cycles } = bill;
  const plan = total - fee;
  const monthly = plan - once;
  return (
    <>
      <BillRow label={label} amount={<StruckPrice cents={monthly / cycles} instead={(monthly + savings) / cycles} />} />
      {savings > 0 && (
        <BillRow kind="saving" label={t('SignUp.CustomiseValidity.savings')} amount={priceText(savings)} />
      )}
      <Separator noMargin crossAxisMargin={2} />
      <Total
        label={t('SignUp.CustomiseValidity.totalPayment', { value: days })}
        cents={plan}
        bill={bill}
        dueLabel={dueLabel}
      />
    </>
  );
}

function Price({ hidePeriodicity, ...sums }: Sums & Pick<OrderSummaryProps, 'hidePeriodicity'>) {
  const { days, price, total } = sums.bill;
  if (days > 0) return <PaidAhead {...sums} />;
  return hidePeriodicity ? (
    <Total {...sums} cents={total} />
  ) : (
    <Total {...sums} cents={price} period={t('periodicity.MONTH.one')} />
  );
}

/** The price bar, for the footer of a `FooterPage`. */
export function OrderSummary({ additionalMessage, children, buttonLabel, ...props }: OrderSummaryProps) {
  return (
    <View style={styles.bar}>
      <LiveRegion testID="priceBar" says={priceText(props.bill.total)} style={styles.rows}>
        <Price {...props} />
        <TaxNote bill={props.bill} />
        {!!additionalMessage && (
          <Text bold primary size={12}>
            {additionalMessage}
          </Text>
        )}
      </LiveRegion>
      {children}
      {!!buttonLabel && (
        <OfferButton
          text={buttonLabel}
          disabled={props.buttonDisabled}
          isLoading={props.isLoading}
          onPress={props.onPress}
          onLongPress={props.onLongPress}
          delayLongPress={props.delayLongPress}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 12 },
  rows: { gap: 4 },
});

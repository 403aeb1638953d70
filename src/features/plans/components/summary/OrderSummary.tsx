import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { t } from '@/i18n';
import { LiveRegion, OfferButton, Separator, Text, type FullButtonProps } from '@/kit';

import type { Bill } from '../../state';
import { BillRow, priceText, StruckPrice, TaxNote } from './BillRow';

export interface OrderSummaryProps extends Pick<
  FullButtonProps,
  'isLoading' | 'onPress' | 'onLongPress' | 'delayLongPress'
> {
  label: string;
  bill: Bill;
  /** What is bought isn't paid again each month. */
  hidePeriodicity?: boolean;
  /** Names the first payment, where it isn't what a month costs. */
  dueLabel?: string;
  additionalMessage?: string;
  /** Between the sums and the button. */
  children?: ReactNode;
  /** Without it there is no button, and the page puts its own below. */
  buttonLabel?: string;
  buttonDisabled?: boolean;
}

type Sums = Pick<OrderSummaryProps, 'label' | 'bill' | 'dueLabel'>;

/** What is charged stands out, and stands last. */
function Total({ label, cents, period = '', bill: { total }, dueLabel }: Sums & { cents: number; period?: string }) {
  const isAll = cents === total;
  return (
    <>
      <BillRow kind={isAll ? 'total' : 'item'} label={label} amount={priceText(cents) + period} />
      {!isAll && <BillRow kind="total" label={dueLabel ?? t('dueNow')} amount={priceText(total)} />}
    </>
  );
}

/** The months that are paid at once, and what that saves. */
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

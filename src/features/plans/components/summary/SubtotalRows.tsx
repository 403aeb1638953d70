/*
 * Draws a subtotal row and, unless the account state marks the customer as exempt, a tax row below
 * it. Both amounts are formatted as passed in; nothing is calculated.
 */
import { isExemptedFromTaxSelector } from '@/features/account/state';
import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';
import { useAppSelector } from '@/services/store';

import { BillRow } from './BillRow';

export function SubtotalRows({ subtotal, tax }: { subtotal: number; tax: number }) {
  const isExempt = useAppSelector(isExemptedFromTaxSelector);
  return (
    <>
      <BillRow label={t('SignUp.ConfirmPlan.subtotal')} amount={formatAmount(subtotal)} />
      {!isExempt && <BillRow label={t('SignUp.ConfirmPlan.tax')} amount={formatAmount(tax)} />}
    </>
  );
}

import { t } from '@/i18n';
import { formatAmount } from '@/services/format/prices';

import type { Bill } from '../../state';
import { BillRow, BillSection } from './BillRow';

/** The rows between the items and the total: the subtotal, a voucher's discount, and the saving for paying ahead. */
export function SumRows({ bill, hideSubtotal }: { bill: Bill; hideSubtotal?: boolean }) {
  const reductions = [
    { label: t('SignUp.ConfirmPlan.discount'), cents: bill.discount },
    { label: t('SignUp.CustomiseValidity.savings'), cents: bill.savings },
  ].filter(({ cents }) => cents > 0);
  if (hideSubtotal && reductions.length === 0) return null;
  return (
    <BillSection>
      {!hideSubtotal && <BillRow label={t('SignUp.ConfirmPlan.subtotal')} amount={formatAmount(bill.subtotal)} />}
      {reductions.map(({ label, cents }) => (
        <BillRow key={label} kind="saving" label={label} amount={`-${formatAmount(cents)}`} />
      ))}
    </BillSection>
  );
}

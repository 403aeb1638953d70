import { isExemptedFromTaxSelector } from '@/features/account/state';
import { createSelector, type RootState } from '@/services/store';

/** The vouchers, each with its discount for this customer. */
export const vouchersStateSelector = createSelector(
  [({ voucher }: RootState) => voucher.vouchers, isExemptedFromTaxSelector],
  (vouchers, isExempt) =>
    vouchers
      ?.filter(({ status }) => status === 'AVAILABLE')
      .map(voucher => ({ ...voucher, amount: (isExempt && voucher.dutyFreeAmount) || voucher.amount })),
);

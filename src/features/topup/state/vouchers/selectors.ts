import { createSelector, type RootState } from '@/services/store';

export const vouchersStateSelector = createSelector([(state: RootState) => state.voucher.data.vouchers], vouchers =>
  vouchers?.filter(({ status }) => status === 'AVAILABLE'),
);

export const getSelectedVoucher = (state: RootState) => state.voucher.data.selectedVoucher;

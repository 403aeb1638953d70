import { createAction } from '@reduxjs/toolkit';

import type { Voucher } from '@/platform';

/**
 * Reads the vouchers that suit an order, by its price in cents, category, line and offerings. Without a price, reads
 * those for any order.
 */
export const fetchAllAvailableVouchers = createAction(
  'FETCH_ALL_AVAILABLE_VOUCHERS',
  (
    amount?: number,
    category?: string,
    productSerialNumber?: string | null,
    productOfferingNames: readonly string[] = [],
  ) => ({ payload: { amount, category, productSerialNumber, productOfferingNames } }),
);

export const setAllAvailableVouchers = createAction('SET_ALL_AVAILABLE_VOUCHERS', (vouchers: readonly Voucher[]) => ({
  payload: { vouchers },
}));

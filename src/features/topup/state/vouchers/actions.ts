import { createAction } from '@reduxjs/toolkit';

import type { Voucher } from '@/platform';

/**
 * Asks for the vouchers that suit an order: its price in cents, its category, its line and its offerings. Without a
 * price they suit any.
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

import type { Action } from '@reduxjs/toolkit';

import type { Voucher } from '@/platform';

import { setAllAvailableVouchers } from './actions';

interface VoucherState {
  /** The vouchers of any status. Undefined until a read has succeeded. */
  readonly vouchers?: readonly Voucher[];
}

export const voucherReducer = (state: VoucherState = {}, action: Action): VoucherState =>
  setAllAvailableVouchers.match(action) ? action.payload : state;

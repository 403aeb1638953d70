import type { Action } from '@reduxjs/toolkit';

import type { Voucher } from '@/platform';

import { setAllAvailableVouchers } from './actions';

interface VoucherState {
  /** Of any status. None until a read has ended well. */
  readonly vouchers?: readonly Voucher[];
}

export const voucherReducer = (state: VoucherState = {}, action: Action): VoucherState =>
  setAllAvailableVouchers.match(action) ? action.payload : state;

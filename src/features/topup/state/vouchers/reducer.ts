import type { Action } from '@reduxjs/toolkit';

import type { Voucher } from '@/platform';

import { setAllAvailableVouchers, setSelectedVoucher } from './actions';

interface VoucherState {
  readonly data: {
    /** Of any status. None until a read has ended well. */
    readonly vouchers?: readonly Voucher[];
    /** The mark in the list. It outlives the page, the promotion and the purchase. */
    readonly selectedVoucher?: Voucher;
  };
}

export function voucherReducer(state: VoucherState = { data: {} }, action: Action): VoucherState {
  if (setAllAvailableVouchers.match(action)) return { data: { ...state.data, vouchers: action.payload.vouchers } };
  if (setSelectedVoucher.match(action)) return { data: { ...state.data, selectedVoucher: action.payload.voucher } };
  return state;
}

import type { UnknownAction } from '@reduxjs/toolkit';

import {
  canSkipSelectPayment,
  creditCountSelector,
  isPaymentRunningSelector,
  setPaymentAmount,
} from '@/features/payments/state';
import { navigate } from '@/services/navigation';
import type { AppThunk } from '@/services/store';

interface Checkout {
  /** What is left to pay after a voucher. */
  total: number;
  /** What the wallet or the points must hold, where that isn't the total: for a pass, its full price. */
  mustCover?: number;
  purchase: UnknownAction;
  chooser: 'selectPaymentDuringTopUp' | 'selectPaymentDuringPowerPass' | 'selectPaymentDuringRoaming';
}

/** Buys at once where the platform can take the money by itself. Otherwise the chooser buys, once it is paid. */
export const buyOrChoosePayment =
  ({ total, mustCover = total, purchase, chooser }: Checkout): AppThunk =>
  (dispatch, getState) => {
    // The worker can't refuse a second purchase: a payment sets its key before it.
    if (isPaymentRunningSelector(getState())) return;
    // A payment credits only the total. After a failed purchase that must be enough, or it would be asked for again.
    const needed = creditCountSelector(getState()) > 0 ? total : mustCover;
    if (total === 0 || canSkipSelectPayment(getState(), needed)) {
      dispatch(purchase);
    } else {
      dispatch(setPaymentAmount(total));
      navigate(chooser);
    }
  };

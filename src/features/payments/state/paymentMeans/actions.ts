import { createAction } from '@reduxjs/toolkit';

import type { PaymentMean } from '@/platform';

/** Null stands for the registered means. */
export const removePaymentMean = createAction('REMOVE_PAYMENT_MEAN', (paymentMean: PaymentMean | null = null) => ({
  payload: { paymentMean },
}));

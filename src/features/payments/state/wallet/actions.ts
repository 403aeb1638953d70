import { createAction } from '@reduxjs/toolkit';

import type { ErrorMapForOrderState } from '@/features/dashboard/state';
import { t } from '@/i18n';
import type { DirectBankingParams } from '@/platform';

import type { PaymentDuring, WalletPaymentMethod } from '../selectPayment/types';

export interface Credit {
  /** Cents. */
  readonly amount: number;
  readonly during: PaymentDuring;
  /** The gateway's result, when the money was paid there. */
  readonly directBanking?: DirectBankingParams | null;
  readonly paymentMethod?: WalletPaymentMethod;
}

export const creditFailedRecord = () =>
  ({
    type: 'FAILED',
    pageTitle: t('Dashboard.CreditWalletTopup.failurePageTitle'),
    title: t('Dashboard.CreditWalletTopup.failureTitle'),
    text: t('Dashboard.CreditWalletTopup.failureText'),
  }) as const;

const creditInProgressRecord = () =>
  ({
    isPending: true,
    pageTitle: t('Dashboard.CreditWalletTopup.inProgressPageTitle'),
    title: t('Dashboard.CreditWalletTopup.inProgressTitle'),
    text: t('Dashboard.CreditWalletTopup.inProgressText'),
  }) as const;

/** Puts the amount into the wallet, and then orders the stored purchase, if there is one. */
export const creditWallet = createAction(
  'CREDIT_WALLET',
  (
    amount: number,
    during: PaymentDuring,
    directBanking?: DirectBankingParams | null,
    paymentMethod?: WalletPaymentMethod,
  ) => {
    const errorMapForOrderState: ErrorMapForOrderState = {
      key: 'addMoney',
      type: { FAILED: creditFailedRecord(), IN_PROGRESS: creditInProgressRecord() },
    };
    return { payload: { amount, during, directBanking, paymentMethod, errorMapForOrderState } };
  },
);

/** Tells the platform about a payment that the bank hasn't confirmed yet. The stored purchase isn't ordered. */
export const creditWalletPendingFailed = createAction(
  'CREDIT_WALLET_PENDING_FAILED',
  (amount: number, during: PaymentDuring, directBanking: DirectBankingParams, paymentMethod: WalletPaymentMethod) => ({
    payload: { amount, during, directBanking, paymentMethod },
  }),
);

/** The customer has pressed the button that tops up her wallet, by the amount and the method that are stored. */
export const topUpWallet = createAction('TOP_UP_WALLET');

import { endBankPayments, noteBankPayment, type BankPayment } from './bankPayments';
import { getDirectBankingParams, PAID, PENDING, type MolpayResult } from './gateway';

/** With these an e-wallet calls a payment pending that the customer never made. */
const ABANDONED: readonly unknown[] = ['D8', 'C6'];

type BankEnding = 'paid' | 'pending' | 'failed' | 'abandoned';

function endingOf({ status_code: status, msgType }: MolpayResult, isEWallet: boolean): BankEnding {
  if (status === PAID) return 'paid';
  if (status !== PENDING) return 'failed';
  return isEWallet && ABANDONED.includes(msgType) ? 'abandoned' : 'pending';
}

interface Visit {
  /** Missing only where the customer isn't known, who can't find the payment later. */
  readonly payer?: string | null;
  readonly payment: Pick<BankPayment, 'orderId' | 'amount' | 'during'>;
  readonly isEWallet: boolean;
  readonly open: () => Promise<MolpayResult>;
}

/**
 * Opens the gateway, and keeps the payment's record meanwhile. Not a worker, which would end with its session: who pays
 * after that finds the payment at the next sign-in.
 */
export async function payAtBank({ payer, payment, isEWallet, open }: Visit) {
  if (payer) await noteBankPayment(payer, { ...payment, state: 'atBank' });
  const result = await open();
  const ending = endingOf(result, isEWallet);
  const directBanking = getDirectBankingParams(result);
  if (payer && (ending === 'paid' || ending === 'pending')) {
    await noteBankPayment(payer, { ...payment, state: 'owed', directBanking });
  } else if (payer) {
    await endBankPayments(payer, ({ orderId }) => orderId === payment.orderId);
  }
  return { ending, directBanking, reason: result.error_message };
}

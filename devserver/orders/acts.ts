// The two orders of the category "ACT": a wallet credit, and a statement by mail.
import { addActivity } from '../customer/history';
import { linesOf } from '../customer/lines';
import { gatewayPaymentOf } from './gateway';
import { Refusal, requireField, requireItem } from './order';
import { recordPayment } from './paying';
import { billFor, chargeOf } from './prices';
import type { Bill, Rules } from './rules';
import { useVoucher } from './vouchers';

const MOST_STATEMENTS = 10;

const mailStatement: Rules = ({ world, customer, order }) => {
  const item = requireItem(order, 'ACTNOTIFICATION');
  for (const field of ['notificationType', 'historyStartDate', 'historyEndDate']) requireField(item, field);
  const sent = world.mails.filter(({ kind, to }) => kind === 'statement' && to === customer.email);
  if (sent.length >= MOST_STATEMENTS) throw new Refusal('TOO_MANY_TRANSACTION_HISTORY');
  return {
    course: 'atOnce',
    complete() {
      world.sendMail({ to: customer.email, kind: 'statement' });
      return {};
    },
  };
};

const creditWallet: Rules = given => {
  const { customer, order, uuid } = given;
  const item = requireItem(order, 'ACT_WALLET');
  const { amount } = chargeOf(given, item);
  const brought = gatewayPaymentOf(given);
  if (brought && brought.amount !== amount) throw new Refusal('BAD_DIRECT_BANKING_SECURITY_KEY');

  const source = brought ? 'gateway' : 'card';
  const reference = brought?.orderId ?? `REF-${uuid.slice(0, 8).toUpperCase()}`;
  // Nothing is bought, so the payment has no charges.
  const bill: Bill = {
    ...billFor(given, 'paymentCreditWalletResultMsg', [item]),
    charges: [],
    paidBy: source,
    reference,
  };
  const [line] = linesOf(customer);
  const parameters = {
    amountToPay: bill.amount,
    primaryResourceValue: 'NOT_USED_FOR_CREDIT_WALLET',
    walletExternalReference: reference,
    walletCreditOrigin: brought && `DIRECT_BANKING_${brought.channel}`,
  };
  const noteUnpaid = (status: 'PENDING' | 'REJECTED', activity: string) => {
    const { transactionId } = recordPayment(given, { bill, source, line, status });
    addActivity(customer, activity, { ...parameters, transactionId });
  };

  return {
    bill,
    course: brought && ({ paid: undefined, pending: 'pending', failed: 'failing' } as const)[brought.outcome],
    details: {
      characteristics: {
        walletExternalReference: reference,
        billingAccountOuid: item.billingAccountOuid ?? line?.billingAccountOuid ?? '0',
      },
      dateTimeCreate: Date.now(),
    },
    accept: () => brought?.outcome === 'pending' && noteUnpaid('PENDING', 'WALLET_CREDIT_PENDING'),
    fail: () => noteUnpaid('REJECTED', 'WALLET_CREDIT_KO'),
    complete() {
      if (brought) brought.creditWallet();
      else customer.accountWallet.amount += amount;
      useVoucher(given, undefined);
      // A credit that only pays for the purchase after it gets no activity entry of its own.
      return {
        line,
        activity: item.characteristics.sendNotification === 'false' ? undefined : 'WALLET_CREDIT_OK',
        parameters,
      };
    },
  };
};

export const act: Rules = given =>
  given.order.priority === 'transactionHistory' ? mailStatement(given) : creditWallet(given);

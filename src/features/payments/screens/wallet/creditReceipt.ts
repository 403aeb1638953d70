import { AppConfig } from '@/config';
import { t } from '@/i18n';
import type { OrderSubmissionResult, PaymentMean, PaymentTransaction } from '@/platform';
import { formatMonetary } from '@/services/format/formatValue';

import { defaultMeanName } from '../../components';
import { isRejected, kindOf } from '../history/entries';

interface Reference {
  readonly number: string;
  readonly time?: number;
}

function bankReference({ productOrder }: OrderSubmissionResult): Reference {
  const paid = productOrder?.orderItems?.find(({ product }) => product.name === 'DIRECT_BANKING')?.product;
  const seconds = Number(paid?.characteristics?.transactionDate);
  return { number: paid?.characteristics?.orderId ?? '', time: seconds ? seconds * 1000 : undefined };
}

/** The history lists the credit after a moment. Until then the receipt must not show the number of an older payment. */
function walletReference(answer: OrderSubmissionResult, payments: readonly PaymentTransaction[]): Reference {
  const { characteristics, productOrder } = answer;
  // If the answer to the order was lost, only the order from the platform's list is known.
  const time = answer.dateTimeCreate ?? productOrder?.orderDate;
  const account = characteristics?.billingAccountOuid;
  const listed = payments
    .flatMap(({ paymentRequests }) => paymentRequests.slice(0, 1))
    .find(
      request =>
        kindOf(request) === 'credit' &&
        !isRejected(request) &&
        (!account || request.billingAccountOuid === account) &&
        (request.dateTimeCreate ?? 0) >= (time ?? Infinity),
    );
  return { number: listed?.transactionId || characteristics?.walletExternalReference || '-', time };
}

/** Returns the number and the time for the receipt. */
export const referenceOf = (answer: OrderSubmissionResult, method: unknown, payments: readonly PaymentTransaction[]) =>
  method === 'molpay' ? bankReference(answer) : walletReference(answer, payments);

export function methodTextOf(method: unknown, defaultMean?: PaymentMean) {
  const type = defaultMean?.characteristics?.type;
  if (method === 'braintree') return t(type === 'PAYPAL' ? 'SelectPayment.paypal' : 'SelectPayment.creditCard');
  if (method === 'molpay') return t('SelectPayment.onlineBanking');
  if (method === 'eWallet') return t('SelectPayment.eWallet');
  return defaultMean ? defaultMeanName(type) : '-';
}

/** "+RM10.5". */
export function creditedText(amount: unknown) {
  const cents = Math.trunc(Number(amount));
  return `+${cents ? formatMonetary(cents) : `${AppConfig.currency}-`}`;
}

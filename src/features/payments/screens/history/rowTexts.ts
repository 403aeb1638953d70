/*
 * Turns one payment into the texts and flags of its row in the history. The helpers in entries
 * supply the kind, look, sign and amount, and describeRow combines them with a subtitle. That
 * subtitle names either the means that paid or the line that the payment was for.
 */
import { t } from '@/i18n';
import type { PaymentMean, SubscriptionLine } from '@/platform';
import { formatMaskedCardNo } from '@/services/format/digits';
import { lineName, lineNumber } from '@/services/format/lines';
import { formatAmount } from '@/services/format/prices';

import { amountOf, isRejected, kindOf, lookOf, signOf, type Kind, type Payment } from './entries';

interface Line {
  readonly billingAccountOuid?: string | null;
  readonly line?: Pick<SubscriptionLine, 'alias' | 'number'> | null;
}

interface Payer {
  /** The means that paid. Undefined if the customer has removed it. */
  readonly mean?: PaymentMean;
  /** All lines in their usual order, as a line without a name is called by its position. */
  readonly lines: readonly Line[];
}

/**
 * For these kinds the subtitle names the line even if the means of payment is known.
 */
const TOLD_BY_LINE: readonly Kind[] = ['renewal', 'changePlan', 'other'];

/**
 * Without a match findIndex gives -1, so lines[-1] is undefined and the label becomes "-".
 */
function lineLabel({ request }: Payment, lines: Payer['lines']) {
  const index = lines.findIndex(({ billingAccountOuid }) => billingAccountOuid === request.billingAccountOuid);
  const line = lines[index]?.line;
  return line ? `${lineName(line.alias, index)} (${lineNumber(line.number)})` : '-';
}

function meanLabel({ type, characteristics }: PaymentMean) {
  if (type === 'WALLET') return t('ZorbikWallet');
  if (type === 'LOYALTY') return t('ZorbikPoints');
  // Undefined, unlike the "-" below, makes describeRow fall back to the label of the line.
  if (!characteristics || Object.keys(characteristics).length === 0) return undefined;
  // The platform has already masked the number.
  if (characteristics.type === 'CREDIT_CARD') return formatMaskedCardNo(characteristics.cardNumber);
  return characteristics.type || '-';
}

export function describeRow(payment: Payment, { mean, lines }: Payer) {
  const { request } = payment;
  const kind = kindOf(request);
  const { title, glyph } = lookOf(payment, ({ type }) => type === 'SACHET_DATA');
  const hasFailed = isRejected(request);
  // A rejected "other" payment says so in its title and needs no mark. A rejected renewal keeps
  // its usual title and gets the mark instead.
  const isTitledAsFailed = hasFailed && kind === 'other';
  return {
    glyph,
    title: t(isTitledAsFailed ? 'rejectedPayment' : title),
    subtitle: (mean && !TOLD_BY_LINE.includes(kind) && meanLabel(mean)) || lineLabel(payment, lines),
    amount: signOf(request) + amountOf(request, formatAmount),
    isIncoming: kind === 'credit' && !hasFailed,
    hasFailed,
    needsFailedMark: hasFailed && !isTitledAsFailed,
  };
}

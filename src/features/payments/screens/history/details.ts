import { t, type TextKey } from '@/i18n';
import type { PaidItem, PaymentRequest, PaymentTransaction } from '@/platform';
import { formatMonetary } from '@/services/format/formatValue';
import { isRecord } from '@/services/records';

import { isPaidInPoints } from '../../state';
import { amountOf, isRoamingOrIDD, kindOf, lookOf, signOf, type Kind, type Payment } from './entries';
import { isPowerPass } from './planOptions';

const WITH_PLAN_CARD: readonly Kind[] = ['renewal', 'activation', 'changePlan', 'topUp'];

const methodTexts = new Map<unknown, TextKey>([
  ['CREDIT_CARD', 'Dashboard.PaymentDetails.creditCard'],
  ['PAYPAL', 'Dashboard.PaymentDetails.paypal'],
  ['LOYALTY', 'Dashboard.PaymentDetails.zorbikPoints'],
  ['WALLET', 'Dashboard.PaymentDetails.zorbikWallet'],
]);

const isEntry = (data: unknown): data is Pick<PaymentTransaction, 'paymentRequests'> & Partial<PaymentTransaction> =>
  isRecord(data) && Array.isArray(data.paymentRequests) && isRecord(data.paymentRequests[0]);

/** Returns the payment in a route's parameter. Undefined if a link has opened the page: links carry only texts. */
export function paymentOf(data: unknown): Payment | undefined {
  if (!isEntry(data)) return undefined;
  const [request] = data.paymentRequests;
  return typeof request?.amount === 'number' ? { request, paidItems: data.paidItems ?? [] } : undefined;
}

function methodOf(request: PaymentRequest, meanType?: string) {
  const method = isPaidInPoints(request)
    ? 'LOYALTY'
    : request.externalReference?.includes('WALLET')
      ? 'WALLET'
      : meanType;
  const text = methodTexts.get(method);
  return text ? t(text) : '-';
}

const isVoucher = ({ name }: PaidItem) => name === 'PVOUCHER';

/** "UPFRONT_DISCOUNT_90DAYS" gives "90". */
const upfrontDaysOf = (items: readonly PaidItem[]) =>
  items
    .find(({ name }) => name.includes('UPFRONT_DISCOUNT_'))
    ?.name.split('_')[2]
    ?.replace('DAYS', '');

function planCardOf({ request, paidItems }: Payment, type: string) {
  const isTopUp = kindOf(request) === 'topUp';
  const cents = paidItems.filter(item => !isVoucher(item)).reduce((sum, { amount }) => sum + amount, 0);
  const upfrontValidity = upfrontDaysOf(paidItems);
  return {
    name: isTopUp ? type : undefined,
    price: cents === 0 ? undefined : (cents / 100).toFixed(2),
    isPowerPass: isTopUp && paidItems.some(isPowerPass),
    isRoamingIDD: isTopUp && paidItems.some(isRoamingOrIDD),
    isBooster: paidItems.some(item =>
      isTopUp ? item.type === 'HOTSPOTDATA' : /TZ(RLH|IDDVOICE|IDDSMS)/.test(item.name),
    ),
    isUpfront: upfrontValidity !== undefined,
    upfrontValidity,
  };
}

function typeOf(payment: Payment, usual: TextKey): TextKey {
  const kind = kindOf(payment.request);
  if (kind === 'other') return 'payments';
  if (kind !== 'changePlan') return usual;
  const isUpfront = upfrontDaysOf(payment.paidItems) !== undefined;
  return isUpfront ? 'Dashboard.Payments.validtyPlan' : 'Dashboard.Payments.monthlyPlan';
}

/** `meanType` is the kind of card or account that paid. Undefined if the customer has removed it. */
export function describeDetails(payment: Payment, meanType?: string) {
  const { request, paidItems } = payment;
  const { title, glyph } = lookOf(payment, isPowerPass);
  const type = t(typeOf(payment, title));
  return {
    glyph,
    type,
    amount: `${signOf(request)} ${amountOf(request, cents => formatMonetary(cents, { short: true }))}`.trim(),
    method: methodOf(request, meanType),
    status: request.status === 'DONE' ? t('Dashboard.PaymentDetails.successful') : request.status,
    planCard: WITH_PLAN_CARD.includes(kindOf(request)) ? planCardOf(payment, type) : undefined,
    /** In cents. */
    discounts: paidItems.filter(isVoucher).map(({ amount }) => Math.abs(amount)),
  };
}

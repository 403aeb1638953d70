import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import {
  fetchAll,
  isFinalOrderState,
  isKindRunningSelector,
  orderEnded,
  refreshAfterOrder,
  sameOrderSelector,
  type OrderSubject,
  type RunningOrder,
} from '@/features/dashboard/state';
import { t } from '@/i18n';
import { responseCache, velmora } from '@/platform';

import { isTurnedDown, isUnconfirmed, type BankPayment } from '../gateway/bankPayments';
import { endPayments, isRunningNow, notArrivedText } from '../wallet/settleBankPayments';
import type { PaymentDuring } from './types';

/** Why a press may pay twice. */
interface Doubt {
  readonly title: string;
  readonly text: string;
  /** The button that gives up. */
  readonly wait?: string;
  /** The button that goes on. */
  readonly again?: string;
}

/** Asks whether to pay all the same. */
async function isSureDespite(doubt: Doubt) {
  const { title, text, wait = t('SelectPayment.unconfirmed.wait') } = doubt;
  const again = doubt.again ?? t('SelectPayment.unconfirmed.payAgain');
  return (await dialog.show({ title, text, buttons: [wait, again], isDismissable: true })) === again;
}

/** A reward costs stamps, and no money. */
const againFor = ({ kind }: RunningOrder) => (kind === 'reward' ? t('rewards.claimReward') : undefined);

const underWay = (order: RunningOrder): Doubt => ({
  title: t('SelectPayment.underWay.title'),
  text: t(order.kind === 'reward' ? 'rewards.claimUnderWay' : 'SelectPayment.underWay.text'),
  again: againFor(order),
});

const justBought = (order: RunningOrder): Doubt => ({
  title: t('SelectPayment.justBought.title'),
  text: t(order.kind === 'reward' ? 'rewards.justClaimed' : 'SelectPayment.justBought.text'),
  wait: t('cancel'),
  again: againFor(order),
});

/** How that order stands by now. Nothing when it has failed: the same may be bought again. */
function* doubtAbout(running: RunningOrder) {
  const { orderDate } = running;
  responseCache.invalidate();
  const orders = yield* call(() => orElse(null, () => velmora.api.fetchPendingProductOrders()));
  const state = orders?.find(order => order.orderDate === orderDate)?.state;
  if (!orders || (state && !isFinalOrderState(state))) return underWay(running);
  // She knows by the next page that opens.
  yield* put(orderEnded({ orderDate, isCompleted: state === 'COMPLETED' }));
  yield* put(fetchAll());
  yield* put(refreshAfterOrder());
  return state === 'COMPLETED' ? justBought(running) : undefined;
}

/**
 * Before every purchase: whoever has ordered the same, and hasn't seen its end, is asked whether to buy it again. Where
 * nothing runs, nothing is read.
 */
export function* mayOrderAgain(subject: OrderSubject) {
  const running = yield* select(sameOrderSelector, subject);
  const doubt = running && (yield* doubtAbout(running));
  return !doubt || (yield* call(isSureDespite, doubt));
}

const isFor = (during: PaymentDuring) => (payment: BankPayment) => isTurnedDown(payment) && payment.during === during;

/**
 * Before new money is paid: whose earlier payment at the bank may still come, or has been lost on its way, is asked
 * whether to pay once more. The platform may know of a credit that has no record here.
 */
export function* mayPay(payments: readonly BankPayment[], during: PaymentDuring) {
  const lost = payments.filter(isFor(during));
  if (lost.length > 0) {
    const text = `${notArrivedText(lost)} ${t('SelectPayment.notArrived.payAgain')}`;
    if (!(yield* call(isSureDespite, { title: t('SelectPayment.notArrived.title'), text }))) return false;
    // Nobody is asked a second time about money that won't come.
    yield* endPayments(isFor(during));
    return true;
  }
  const isCreditRunning = (yield* select(isKindRunningSelector, 'bankCredit')) && (yield* isRunningNow('bankCredit'));
  if (!isCreditRunning && !payments.some(isUnconfirmed)) return true;
  const unconfirmed = { title: t('SelectPayment.unconfirmed.title'), text: t('SelectPayment.unconfirmed.text') };
  return yield* call(isSureDespite, unconfirmed);
}

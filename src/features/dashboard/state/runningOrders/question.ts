import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';
import { responseCache, velmoraApi } from '@/platform';

import { fetchAll } from '../subscriptions/actions';
import { orderEnded, refreshAfterOrder } from './actions';
import { isFinalOrderState, type OrderSubject, type RunningOrder } from './runningOrder';
import { doubtfulOrdersSelector, isSameOrder } from './selectors';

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
export async function isSureDespite(doubt: Doubt) {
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

/** How those orders stand by now. Nothing when none has been carried out: the same may be bought again. */
function* doubtAbout(orders: readonly RunningOrder[]) {
  responseCache.invalidate();
  const listed = yield* call(() => orElse(null, () => velmoraApi.fetchPendingProductOrders()));
  const stateOf = (order: RunningOrder) => listed?.find(isSameOrder(order))?.state;
  const running = orders.find(order => !listed || (stateOf(order) && !isFinalOrderState(stateOf(order))));
  if (running) return underWay(running);

  for (const order of orders) {
    const state = stateOf(order);
    // She knows by the next page that opens.
    yield* put(orderEnded({ orderDate: order.orderDate, isCompleted: state === 'COMPLETED', isLost: !state }));
  }
  if (orders.some(stateOf)) {
    yield* put(fetchAll());
    yield* put(refreshAfterOrder());
  }
  const completed = orders.find(order => stateOf(order) === 'COMPLETED');
  return completed && justBought(completed);
}

/**
 * Before every purchase: whoever has ordered the same, and hasn't seen its end, is asked whether to buy it again. Where
 * nothing runs or was lost, nothing is read.
 */
export function* mayOrderAgain(subject: OrderSubject) {
  const orders = yield* select(doubtfulOrdersSelector, subject);
  const doubt = orders.length > 0 && (yield* doubtAbout(orders));
  return !doubt || (yield* call(isSureDespite, doubt));
}

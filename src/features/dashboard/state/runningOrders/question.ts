import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';
import { responseCache, velmoraApi } from '@/platform';

import { fetchAll } from '../subscriptions/actions';
import { orderEnded, refreshAfterOrder } from './actions';
import { isFinalOrderState, type OrderSubject, type RunningOrder } from './runningOrder';
import { sameOrderSelector } from './selectors';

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

/** How that order stands by now. Nothing when it has failed: the same may be bought again. */
function* doubtAbout(running: RunningOrder) {
  const { orderDate } = running;
  responseCache.invalidate();
  const orders = yield* call(() => orElse(null, () => velmoraApi.fetchPendingProductOrders()));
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

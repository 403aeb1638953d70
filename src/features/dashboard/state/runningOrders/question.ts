import { call, put, select } from 'typed-redux-saga';

import { orElse } from '@/device/outcomes';
import { dialog } from '@/device/phone/dialog';
import { t, type TextKey } from '@/i18n';
import { responseCache, velmoraApi } from '@/platform';

import { fetchAll } from '../subscriptions/actions';
import { orderEnded, refreshAfterOrder } from './actions';
import { isFinalOrderState, type OrderKind, type OrderSubject, type RunningOrder } from './runningOrder';
import { doubtfulOrdersSelector, isSameOrder } from './selectors';

/** Why a press may do the same twice. */
interface Doubt {
  readonly title: string;
  readonly text: string;
  /** The button that gives up. */
  readonly wait?: string;
  /** The button that goes on. */
  readonly again?: string;
}

/** Asks whether to go on all the same. */
export async function isSureDespite(doubt: Doubt) {
  const { title, text, wait = t('SelectPayment.unconfirmed.wait') } = doubt;
  const again = doubt.again ?? t('SelectPayment.unconfirmed.payAgain');
  return (await dialog.show({ title, text, buttons: [wait, again], isDismissable: true })) === again;
}

type DoubtTexts = readonly [title: TextKey, text: TextKey];

interface Words {
  readonly underWay: DoubtTexts;
  readonly justDone: DoubtTexts;
  /** The button that orders the same again. */
  readonly again: TextKey;
}

const [UNDER_WAY, JUST_DONE] = ['SelectPayment.underWay.title', 'SelectPayment.justBought.title'] as const;

/** By what the same order would take once more. */
const WORDS = {
  money: {
    underWay: [UNDER_WAY, 'SelectPayment.underWay.text'],
    justDone: [JUST_DONE, 'SelectPayment.justBought.text'],
    again: 'SelectPayment.unconfirmed.payAgain',
  },
  nothing: {
    underWay: [UNDER_WAY, 'SelectPayment.underWay.freeText'],
    justDone: [JUST_DONE, 'SelectPayment.justBought.freeText'],
    again: 'SelectPayment.orderAgain',
  },
  stamps: {
    underWay: [UNDER_WAY, 'rewards.claimUnderWay'],
    justDone: [JUST_DONE, 'rewards.justClaimed'],
    again: 'rewards.claimReward',
  },
  request: {
    underWay: ['Dashboard.LineChange.underWayTitle', 'Dashboard.LineChange.underWayText'],
    justDone: ['Dashboard.LineChange.justDoneTitle', 'Dashboard.LineChange.justDoneText'],
    again: 'Dashboard.LineChange.sendAgain',
  },
} satisfies Record<string, Words>;

/** What costs nothing, and can be had only once. */
const REQUESTS: readonly OrderKind[] = ['suspension', 'resumption', 'termination', 'swap', 'gift'];

function wordsFor({ kind }: OrderSubject, amount?: number): Words {
  if (kind === 'reward') return WORDS.stamps;
  if (REQUESTS.includes(kind)) return WORDS.request;
  return amount !== undefined && amount <= 0 ? WORDS.nothing : WORDS.money;
}

/** How those orders stand by now. Nothing when none has been carried out: the same may be bought again. */
function* doubtAbout(orders: readonly RunningOrder[]) {
  responseCache.invalidate();
  const listed = yield* call(() => orElse(null, () => velmoraApi.fetchPendingProductOrders()));
  const stateOf = (order: RunningOrder) => listed?.find(isSameOrder(order))?.state;
  const running = orders.find(order => !listed || (stateOf(order) && !isFinalOrderState(stateOf(order))));
  if (running) return 'underWay';

  for (const order of orders) {
    const state = stateOf(order);
    // She knows by the next page that opens.
    yield* put(orderEnded({ orderDate: order.orderDate, isCompleted: state === 'COMPLETED', isLost: !state }));
  }
  if (orders.some(stateOf)) {
    yield* put(fetchAll());
    yield* put(refreshAfterOrder());
  }
  return orders.some(order => stateOf(order) === 'COMPLETED') ? 'justDone' : undefined;
}

/**
 * Before every purchase or claim, and every change of a line: whoever has ordered the same, and hasn't seen its end, is
 * asked whether to order it again, for so many cents. Where nothing runs or was lost, nothing is read.
 */
export function* mayOrderAgain(subject: OrderSubject, amount?: number) {
  const orders = yield* select(doubtfulOrdersSelector, subject);
  const doubt = orders.length > 0 && (yield* doubtAbout(orders));
  if (!doubt) return true;
  const words = wordsFor(subject, amount);
  const [title, text] = words[doubt];
  const wait = doubt === 'justDone' ? t('cancel') : undefined;
  return yield* call(isSureDespite, { title: t(title), text: t(text), wait, again: t(words.again) });
}

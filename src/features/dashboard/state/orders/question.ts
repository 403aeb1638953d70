import { call, put, select, type SagaGenerator } from 'typed-redux-saga';

import { dialog } from '@/device/phone/dialog';
import { t, type TextKey } from '@/i18n';
import { responseCache } from '@/platform';
import { resetToDashboard } from '@/services/navigation';
import { tellInDialog } from '@/services/tellInDialog';

import { selectSubscription } from '../dashboard/actions';
import { reloadSubscriptions } from '../subscriptions/saga';
import { subscriptionByOuidSelector } from '../subscriptions/selectors';
import { updateOrders } from './actions';
import { hasOrderEnded } from './record';
import { possibleDuplicatesSelector } from './selectors';
import type { OrderKind, OrderSubject } from './subject';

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
export async function confirmRepeat(doubt: Doubt) {
  const { title, text, wait = t('SelectPayment.unconfirmed.wait') } = doubt;
  const again = doubt.again ?? t('SelectPayment.unconfirmed.payAgain');
  return (await dialog.show({ title, text, buttons: [wait, again], isDismissable: true })) === again;
}

type DoubtTexts = readonly [title: TextKey, text: TextKey];

interface Words {
  readonly underWay: DoubtTexts;
  /** It was told as failed for want of an answer, and there is none yet. */
  readonly unknown: DoubtTexts;
  readonly justDone: DoubtTexts;
  /** The button that orders the same again. */
  readonly again: TextKey;
}

const forOrder = (pending: TextKey, done: TextKey, again: TextKey): Words => ({
  underWay: ['SelectPayment.underWay.title', pending],
  unknown: ['SelectPayment.underWay.unknownTitle', pending],
  justDone: ['SelectPayment.justBought.title', done],
  again,
});

/** By what the same order would take once more. */
const WORDS = {
  money: forOrder('SelectPayment.underWay.text', 'SelectPayment.justBought.text', 'SelectPayment.unconfirmed.payAgain'),
  nothing: forOrder('SelectPayment.underWay.freeText', 'SelectPayment.justBought.freeText', 'SelectPayment.orderAgain'),
  stamps: forOrder('rewards.claimUnderWay', 'rewards.justClaimed', 'rewards.claimReward'),
  request: {
    underWay: ['Dashboard.LineChange.underWayTitle', 'Dashboard.LineChange.underWayText'],
    unknown: ['Dashboard.LineChange.unknownTitle', 'Dashboard.LineChange.unknownText'],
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

/** How the orders for the same stand by now. Nothing when none has been carried out: it may be ordered again. */
function* doubtAbout(subject: OrderSubject) {
  if ((yield* select(possibleDuplicatesSelector, subject)).length === 0) return undefined;
  responseCache.invalidate();
  const isRead = yield* reloadSubscriptions();
  const orders = yield* select(possibleDuplicatesSelector, subject);
  if (!orders.every(hasOrderEnded)) return { is: 'underWay' } as const;
  const done = orders.find(({ phase }) => phase === 'completed');
  if (!isRead && !done) return { is: 'unknown' } as const;
  // She knows by the next page that opens.
  yield* put(updateOrders(orders.map(({ orderDate }) => ({ orderDate, is: 'told' }))));
  return done && ({ is: 'justDone', line: done.line } as const);
}

/**
 * Before every purchase or claim, and every change of a line: whoever has ordered the same, and hasn't seen its end, is
 * asked whether to order it again, for so many cents. Where nothing runs or was lost, nothing is read.
 */
export function* mayOrderAgain(subject: OrderSubject, amount?: number, answered?: string): SagaGenerator<boolean> {
  const doubt = yield* doubtAbout(subject);
  if (!doubt || doubt.is === answered) return true;
  const words = wordsFor(subject, amount);
  const [titleKey, textKey] = words[doubt.is];
  const asked = { title: t(titleKey), text: t(textKey) };
  // Sent once more, it would be refused.
  if (doubt.is === 'justDone' && words === WORDS.request) {
    yield* call(tellInDialog, asked);
    return false;
  }
  // The page of a line that has been activated leads nowhere but to another one.
  const isSpent = doubt.is === 'justDone' && subject.kind === 'activation';
  const wait = doubt.is === 'justDone' ? t(isSpent ? 'backToHome' : 'cancel') : undefined;
  const isSure = yield* call(confirmRepeat, { ...asked, wait, again: t(words.again) });
  if (!isSure && isSpent) {
    const line = yield* select(subscriptionByOuidSelector, doubt.line ?? '');
    if (line) yield* put(selectSubscription(line));
    yield* put(resetToDashboard());
  }
  // The order may have ended while she read the question.
  return isSure && (yield* mayOrderAgain(subject, amount, doubt.is));
}

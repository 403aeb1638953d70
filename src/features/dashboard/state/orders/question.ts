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

/** The question to a customer whose press may do the same twice. */
interface RepeatQuestion {
  readonly title: string;
  readonly text: string;
  /** The label of the button that cancels. */
  readonly wait?: string;
  /** The label of the button that goes on. */
  readonly again?: string;
}

/** Asks the customer, and returns whether she wants to go on. */
export async function confirmRepeat(question: RepeatQuestion) {
  const { title, text, wait = t('SelectPayment.unconfirmed.wait') } = question;
  const again = question.again ?? t('SelectPayment.unconfirmed.payAgain');
  return (await dialog.show({ title, text, buttons: [wait, again], isDismissable: true })) === again;
}

type TitleAndText = readonly [title: TextKey, text: TextKey];

/** The questions about an earlier order for the same, by what the app knows of it. */
interface RepeatTexts {
  readonly underWay: TitleAndText;
  /** The order had no answer, and the app still can't read whether the platform has it. */
  readonly unknown: TitleAndText;
  readonly justDone: TitleAndText;
  /** The label of the button that orders the same again. */
  readonly again: TextKey;
}

const forOrder = (pending: TextKey, done: TextKey, again: TextKey): RepeatTexts => ({
  underWay: ['SelectPayment.underWay.title', pending],
  unknown: ['SelectPayment.underWay.unknownTitle', pending],
  justDone: ['SelectPayment.justBought.title', done],
  again,
});

/** Which texts fit depends on what a second order would cost the customer. */
const TEXTS = {
  money: forOrder('SelectPayment.underWay.text', 'SelectPayment.justBought.text', 'SelectPayment.unconfirmed.payAgain'),
  free: forOrder('SelectPayment.underWay.freeText', 'SelectPayment.justBought.freeText', 'SelectPayment.orderAgain'),
  stamps: forOrder('rewards.claimUnderWay', 'rewards.justClaimed', 'rewards.claimReward'),
  request: {
    underWay: ['Dashboard.LineChange.underWayTitle', 'Dashboard.LineChange.underWayText'],
    unknown: ['Dashboard.LineChange.unknownTitle', 'Dashboard.LineChange.unknownText'],
    justDone: ['Dashboard.LineChange.justDoneTitle', 'Dashboard.LineChange.justDoneText'],
    again: 'Dashboard.LineChange.sendAgain',
  },
} satisfies Record<string, RepeatTexts>;

/** Requests that are free and that the platform carries out only once. */
const REQUESTS: readonly OrderKind[] = ['suspension', 'resumption', 'termination', 'swap', 'gift'];

function textsFor({ kind }: OrderSubject, amount?: number): RepeatTexts {
  if (kind === 'reward') return TEXTS.stamps;
  if (REQUESTS.includes(kind)) return TEXTS.request;
  return amount !== undefined && amount <= 0 ? TEXTS.free : TEXTS.money;
}

/** Returns what became of an earlier order for the same, or undefined if there is none or it has failed. */
function* readEarlierOrder(subject: OrderSubject) {
  if ((yield* select(possibleDuplicatesSelector, subject)).length === 0) return undefined;
  responseCache.invalidate();
  const isRead = yield* reloadSubscriptions();
  const orders = yield* select(possibleDuplicatesSelector, subject);
  if (!orders.every(hasOrderEnded)) return { is: 'underWay' } as const;
  const done = orders.find(({ phase }) => phase === 'completed');
  if (!isRead && !done) return { is: 'unknown' } as const;
  // The question or the next page tells the customer how these ended, so don't show a notice too.
  yield* put(updateOrders(orders.map(({ orderDate }) => ({ orderDate, is: 'told' }))));
  return done && ({ is: 'justDone', line: done.line } as const);
}

/**
 * Returns whether the order may be sent. Call this before every purchase or claim, and before every change of a line. A
 * customer who may have ordered the same already is asked first. `amount` is the price in cents. `answered` is the
 * question to which she has just said yes.
 */
export function* mayOrderAgain(subject: OrderSubject, amount?: number, answered?: string): SagaGenerator<boolean> {
  const earlier = yield* readEarlierOrder(subject);
  if (!earlier || earlier.is === answered) return true;
  const texts = textsFor(subject, amount);
  const [titleKey, textKey] = texts[earlier.is];
  const asked = { title: t(titleKey), text: t(textKey) };
  // The platform would refuse the second one.
  if (earlier.is === 'justDone' && texts === TEXTS.request) {
    yield* call(tellInDialog, asked);
    return false;
  }
  // The page in front could only activate this line, so lead the customer to the line on the dashboard.
  const isActivated = earlier.is === 'justDone' && subject.kind === 'activation';
  const wait = earlier.is === 'justDone' ? t(isActivated ? 'backToHome' : 'cancel') : undefined;
  const isSure = yield* call(confirmRepeat, { ...asked, wait, again: t(texts.again) });
  if (!isSure && isActivated) {
    const line = yield* select(subscriptionByOuidSelector, earlier.line ?? '');
    if (line) yield* put(selectSubscription(line));
    yield* put(resetToDashboard());
  }
  // The order may have ended while she read the question.
  return isSure && (yield* mayOrderAgain(subject, amount, earlier.is));
}

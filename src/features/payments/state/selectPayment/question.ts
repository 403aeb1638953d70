import { call, put, select } from 'typed-redux-saga';

import { dialog } from '@/device/phone/dialog';
import {
  isSameSubject,
  orderEnded,
  readRunningOrders,
  sameOrderSelector,
  tellEnds,
  type OrderSubject,
} from '@/features/dashboard/state';
import { t } from '@/i18n';

/** Why a press may pay twice. */
interface Doubt {
  readonly title: string;
  readonly text: string;
  /** The button that gives up. */
  readonly wait?: string;
}

/** Asks whether to pay all the same. */
export async function isSureDespite({ title, text, wait = t('SelectPayment.unconfirmed.wait') }: Doubt) {
  const payAgain = t('SelectPayment.unconfirmed.payAgain');
  return (await dialog.show({ title, text, buttons: [wait, payAgain], isDismissable: true })) === payAgain;
}

const underWay = (): Doubt => ({ title: t('SelectPayment.underWay.title'), text: t('SelectPayment.underWay.text') });

const justBought = (): Doubt => ({
  title: t('SelectPayment.justBought.title'),
  text: t('SelectPayment.justBought.text'),
  wait: t('cancel'),
});

/** How the running order for the same purpose stands by now. Nothing when it has failed: it may be placed again. */
function* doubtNow(subject: OrderSubject) {
  const ended = yield* readRunningOrders();
  const own = ended.filter(order => isSameSubject(order, subject));
  yield* tellEnds(ended.filter(order => !own.includes(order)));
  for (const order of own) yield* put(orderEnded(order));
  if (yield* select(sameOrderSelector, subject)) return underWay();
  return own.some(({ isCompleted }) => isCompleted) ? justBought() : undefined;
}

function* askAgain(subject: OrderSubject) {
  let doubt: Doubt | undefined = underWay();
  try {
    doubt = yield* doubtNow(subject);
  } catch {
    // Nobody can say that it has ended.
  }
  return !doubt || (yield* call(isSureDespite, doubt));
}

/**
 * Before every purchase: whoever has ordered the same, and hasn't seen its end, is asked whether to buy it again. Where
 * nothing runs, nothing is read.
 */
export function* mayOrderAgain(subject: OrderSubject) {
  return !(yield* select(sameOrderSelector, subject)) || (yield* askAgain(subject));
}

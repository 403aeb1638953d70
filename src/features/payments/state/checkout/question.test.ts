import { preview } from '@/device/standIns/preview';
import { updateOrder, type OrderSubject } from '@/features/dashboard/state';
import { t, type TextKey } from '@/i18n';
import { velmora } from '@/platform';
import { callsTo } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';
import { BASKET, ORDER, payingStore, purchaseOf } from '@test/payments';

import { checkOut } from '../selectPayment/actions';

const local = withLocalPlatform();

const LINE = '50001';

interface Case {
  /** How the first order has ended by the time of the press. */
  end?: 'COMPLETED' | 'FAILED';
  subject?: Partial<OrderSubject>;
  amount?: number;
  isUnread?: boolean;
  answer?: TextKey;
}

const AGAIN = 'SelectPayment.unconfirmed.payAgain';
const RUNS = 'SelectPayment.underWay.title';

it.each<[string, Case, title: TextKey | null, isOrdered: boolean]>([
  ['runs', { answer: 'SelectPayment.unconfirmed.wait' }, RUNS, false],
  ['runs, and is wanted twice', { answer: AGAIN }, RUNS, true],
  ["can't be read", { isUnread: true }, RUNS, false],
  ['has just completed', { end: 'COMPLETED' }, 'SelectPayment.justBought.title', false],
  ['has failed', { end: 'FAILED' }, null, true],
  ['was for another line', { subject: { line: '50002' } }, null, true],
  ['bought something else', { subject: { kind: 'roaming' } }, null, true],
  ['bought another booster', { subject: { names: ['TZSMS_100'] } }, null, true],
  ['bought this and another one', { subject: { names: ['TZSMS_100', 'TZDATA_5GB'] } }, RUNS, false],
  ['runs, and is wanted twice free of charge', { amount: 0, answer: 'SelectPayment.orderAgain' }, RUNS, true],
])('pressing "Buy" after an earlier order that %s', async (_, given, title, isOrdered) => {
  const { end, subject, amount = 1272, isUnread, answer } = given;
  const { store, run, dispatched } = await payingStore('aina');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  const first = await velmora.topUp({ ...(await orderingFor('0123456701')), topUps: await onSale('TZDATA_5GB') });
  const { orderDate = 0 } = store.getState().orders.at(-1) ?? {};
  store.dispatch(updateOrder(orderDate, { is: 'unknown' }));
  if (end) await local.control.endOrder(first?.uuid ?? '', end);
  if (isUnread) await local.control.answer({ path: 'v1/productOrder', status: 500, times: 9 });

  preview.answers = { 'dialog.show': answer ? t(answer) : null };
  await run(checkOut({ ...purchaseOf('topUp'), subject: { kind: 'booster', line: LINE, ...subject }, amount }));

  expect(callsTo('dialog.show')).toMatchObject(title ? [[{ title: t(title) }]] : []);
  expect(dispatched(BASKET, ORDER)).toHaveLength(isOrdered ? 2 : 0);
});

it('pressing "Buy" reads nothing if no order runs', async () => {
  const { run, dispatched } = await payingStore('aina');
  const before = (await local.control.requests()).length;
  await run(checkOut({ ...purchaseOf('topUp'), amount: 1272 }));
  expect(dispatched(ORDER)).toHaveLength(1);
  expect(await local.control.requests()).toHaveLength(before);
});

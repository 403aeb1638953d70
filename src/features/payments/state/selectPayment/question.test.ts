import { preview } from '@/device/standIns/preview';
import { runningOrderOf, runningOrdersRead, type OrderSubject } from '@/features/dashboard/state';
import { t, type TextKey } from '@/i18n';
import { velmora } from '@/platform';
import { callsTo, resetDevice } from '@test/device';
import { withLocalPlatform } from '@test/localPlatform';
import { onSale, orderingFor } from '@test/orders';
import { BASKET, ORDER, payingStore, purchaseOf } from '@test/payments';

import { checkOut } from './actions';

const local = withLocalPlatform();

afterEach(resetDevice);

const LINE = '50001';

interface Case {
  /** How the first order has ended by the time of the press. */
  end?: 'COMPLETED' | 'FAILED';
  subject?: Partial<OrderSubject>;
  isUnread?: boolean;
  answer?: TextKey;
}

const AGAIN = 'SelectPayment.unconfirmed.payAgain';

it.each<[string, Case, title: TextKey | null, isOrdered: boolean]>([
  ['runs', { answer: 'SelectPayment.unconfirmed.wait' }, 'SelectPayment.underWay.title', false],
  ['runs, and is wanted twice', { answer: AGAIN }, 'SelectPayment.underWay.title', true],
  ["can't be asked for", { isUnread: true }, 'SelectPayment.underWay.title', false],
  ['has just completed', { end: 'COMPLETED' }, 'SelectPayment.justBought.title', false],
  ['has failed', { end: 'FAILED' }, null, true],
  ['was for another line', { subject: { line: '50002' } }, null, true],
  ['bought something else', { subject: { kind: 'roaming' } }, null, true],
])('a press whose purchase was ordered before, and that one %s', async (_, given, title, isOrdered) => {
  const { end, subject, isUnread, answer } = given;
  const { store, run, dispatched } = await payingStore('aina');
  await local.control.nextOrder({ state: 'IN_PROGRESS' });
  const first = await velmora.topUp({ ...(await orderingFor('0123456701')), topUps: await onSale('TZDATA_5GB') });
  // The app starts, and finds it in the platform's list.
  const listed = await velmora.api.fetchPendingProductOrders();
  store.dispatch(runningOrdersRead(listed.flatMap(order => runningOrderOf(order) ?? [])));
  if (end) await local.control.endOrder(first?.uuid ?? '', end);
  if (isUnread) await local.control.answer({ path: 'v1/productOrder', status: 500, times: 9 });

  preview.answers = { 'dialog.show': answer ? t(answer) : null };
  await run(checkOut({ ...purchaseOf('topUp'), subject: { kind: 'booster', line: LINE, ...subject }, amount: 1272 }));

  expect(callsTo('dialog.show')).toMatchObject(title ? [[{ title: t(title) }]] : []);
  expect(dispatched(BASKET, ORDER)).toHaveLength(isOrdered ? 2 : 0);
});

it('a press reads no list where nothing runs', async () => {
  const { run, dispatched } = await payingStore('aina');
  const before = (await local.control.requests()).length;
  await run(checkOut({ ...purchaseOf('topUp'), amount: 1272 }));
  expect(dispatched(ORDER)).toHaveLength(1);
  expect(await local.control.requests()).toHaveLength(before);
});

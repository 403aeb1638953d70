import type { OrderDraft } from '../records';
import { OrderOutcomeUnknown } from './sentOrders';
import { VelmoraAPI } from './VelmoraAPI';

const config = () => ({ baseUrl: '/api', adaptorUrl: '/adaptor', uiUrl: '/ui', channel: 'APP_IOS' as const });

const order: OrderDraft = {
  category: 'TOPUP',
  customerOuid: '1',
  characteristics: {},
  externalId: 'TO_GENERATE',
  orderDate: 1000,
  orderItems: [],
  state: 'ACKNOWLEDGED',
};
const listed = { uuid: 'b', category: 'TOPUP', orderDate: 1000 };
const others = [
  { ...listed, uuid: 'a', orderDate: 999 },
  { ...listed, uuid: 'c', category: 'ACT' },
];
const accepted = { uuid: 'b', status: 'VALIDATED', errorCodeList: [] };
const refused = { uuid: 'b', status: 'REFUSED', errorCodeList: ['PAYMENT_REFUSED'] };

const cut = new TypeError('Failed to fetch');
const [brokenDown, notAllowed] = [{ status: 500 }, { status: 403 }];
const failures: unknown[] = [cut, brokenDown, notAllowed];
const page = null;

const UNKNOWN = new OrderOutcomeUnknown();

/**
 * Sends the order to a platform that replies with `answer`, and then to each read of the orders with one of `lists`.
 */
async function send(draft: OrderDraft, answer: unknown, lists: unknown[]) {
  const lookUps: unknown[] = [];
  const api = new VelmoraAPI(config, async (url, { method, noCache } = {}) => {
    const given = method === 'POST' ? answer : lists[lookUps.push([url, noCache]) - 1];
    if (failures.includes(given)) throw given;
    return given;
  });
  const ended = api.createProductOrder(draft).catch((error: unknown) => ({ error }));
  await jest.advanceTimersByTimeAsync(2000);
  return { end: await ended, lookUps };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each<[string, unknown, unknown[], unknown]>([
  ['accepted', accepted, [], accepted],
  ['refused with a code', refused, [], refused],
  ['refused with a status', notAllowed, [], { error: notAllowed }],
  ['cut off, and is listed', cut, [[...others, listed]], { ...accepted, productOrder: listed }],
  ['answered with an error, and is listed', brokenDown, [[listed]], { ...accepted, productOrder: listed }],
  ['answered with a page, and is listed', page, [[listed]], { ...accepted, productOrder: listed }],
  ['answered with something else, and is listed', {}, [[listed]], { ...accepted, productOrder: listed }],
  ['cut off, and is listed a little later', cut, [others, [listed]], { ...accepted, productOrder: listed }],
  ['cut off, and is listed after a read that failed', cut, [cut, [listed]], { ...accepted, productOrder: listed }],
  ["cut off, and isn't listed", cut, [others, others], { error: cut }],
  ["answered with an error, and isn't listed", brokenDown, [cut, []], { error: brokenDown }],
  ["answered with a page, and isn't listed", page, [[], []], page],
  ["cut off, and the list can't be read", cut, [cut, cut], { error: UNKNOWN }],
  ['cut off, and the list is a page', cut, [page, page], { error: UNKNOWN }],
  ['cut off, and only the last look fails', cut, [[], brokenDown], { error: UNKNOWN }],
])('an order that is %s', async (_, answer, lists, end) => {
  const sent = await send(order, answer, lists);
  expect(sent.end).toEqual(end);
  // These reads skip the cache, which may hold a list from before the order.
  expect(sent.lookUps).toEqual(lists.map(() => ['/api/private/v1/productOrder', true]));
});

it('a held order, which is only a check, is never looked up', async () => {
  expect(await send({ ...order, state: 'HELD' }, cut, [])).toEqual({ end: { error: cut }, lookUps: [] });
});

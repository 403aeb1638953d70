import { GB } from '../data/offering';
import type { Customer } from '../records';
import { platformForTests, PRIVATE, PUBLIC, under, type Client, type ItemDetails } from './client';

const platform = platformForTests();
const MINE = '50001';
const recordsOf = (name: string) => platform.control.customer(`${name}@example.com`);
const voucher = (code: string, parent = MINE) => ({
  PVOUCHER: { parent, characteristics: { VOUCHER_EXTERNAL_ID: code } },
});

async function balanceOf(client: Client, unit: string) {
  const balances = await client.read<Customer['loyaltyBalances']>('/loyalty/loyaltyBalances');
  return balances.find(entry => entry.unit === unit)?.balance;
}

test('a top-up runs, and is then on the line, in the wallet and in the history', async () => {
  const aina = await platform.signIn('aina');
  await platform.control.nextOrder({ state: 'IN_PROGRESS' });
  const { uuid, status } = await aina.order('TOPUP', under(MINE, 'TZDATA_10GB'));
  expect([status, (await aina.poll(uuid)).state, await aina.wallet()]).toEqual(['VALIDATED', 'IN_PROGRESS', 550]);

  await platform.control.endOrder(uuid, 'COMPLETED');
  expect((await aina.poll(uuid)).state).toBe('COMPLETED');
  expect(await aina.namesOn(MINE)).toContain('TZDATA_10GB');
  expect((await aina.buckets('0123456701')).DATA_CREDIT).toEqual([62 * GB, 80 * GB]);
  expect(await aina.wallet()).toBe(550);
  const payment = await aina.lastPayment();
  expect(payment).toMatchObject({ amount: 2000, status: 'DONE', externalReference: expect.stringContaining('WALLET') });
  const { notification, appliedBillingCharge } = await recordsOf('aina');
  const { transactionId } = payment ?? {};
  expect(notification.TIMELINE.at(-1)).toMatchObject({
    type: 'TOPUP_OK',
    parameters: { transactionId, primaryResourceValue: '0123456701' },
  });
  expect(appliedBillingCharge.at(-1)).toMatchObject({ transactionId, taxIncludedAmount: 2000 });
});

test('a held order comes back with its voucher priced, and changes nothing', async () => {
  const aina = await platform.signIn('aina');
  const before = await recordsOf('aina');
  const answer = await aina.order(
    'TOPUP',
    { ...under(MINE, 'TZDATA_10GB'), ...voucher('WELCOME5') },
    { state: 'HELD' },
  );
  const priced = {
    characteristics: { LABEL: 'RM5 off', MAX_OCCURRENCE_NUMBER: '3' },
    productPrices: [{ price: { taxIncludedAmount: 500 } }],
  };
  expect(answer).toMatchObject({
    status: 'VALIDATED',
    errorCodeList: [],
    productOrder: { orderItems: [{}, { product: priced }] },
  });
  expect(await recordsOf('aina')).toEqual(before);
});

test.each<[why: string, who: string, category: string, items: Record<string, ItemDetails>, code: string]>([
  ['a wrong price', 'aina', 'TOPUP', { TZDATA_10GB: { parent: MINE, price: 2120 } }, 'PRICE_PB'],
  ['a price without the tax that is due', 'chen', 'TOPUP', under('50101', 'TZDATA_10GB'), 'PRICE_PB'],
  ['a negative wallet credit', 'aina', 'ACT', { ACT_WALLET: { price: -500 } }, 'PRICE_PB'],
  ['no items', 'aina', 'TOPUP', {}, 'NO_ORDER_ITEMS'],
  ['an unknown line', 'aina', 'TOPUP', under('59999', 'TZDATA_10GB'), 'SUBSCRIPTION_NOT_FOUND'],
  ["somebody else's line", 'aina', 'TOPUP', under('50601', 'TZDATA_10GB'), 'SUBSCRIPTION_NOT_FOUND'],
  [
    "somebody else's account",
    'aina',
    'TOPUP',
    { TZDATA_10GB: { parent: MINE, product: { billingAccountOuid: '30601' } } },
    'BILLING_ACCOUNT_NOT_FOUND',
  ],
  [
    "somebody else's card",
    'aina',
    'PAYMENT_MEAN',
    { UPDATE_PAYMENT_MEAN: { action: 'DELETE', characteristics: { ouid: '9403' } } },
    'PAYMENT_MEAN_NOT_FOUND',
  ],
  ['a suspended line', 'aina', 'TOPUP', under('50003', 'TZDATA_10GB'), 'NOT_ACTIVE_SUBSCRIPTION'],
  ['nothing to pay with', 'chen', 'TOPUP', { TZDATA_10GB: { parent: '50101', price: 2120 } }, 'PAYMENT_REFUSED'],
  ['too few stamps', 'aina', 'TOPUP', under(MINE, 'KORLH'), 'NOT_ENOUGH_STAMPS'],
  [
    'a voucher that is too late',
    'aina',
    'TOPUP',
    { ...under(MINE, 'TZDATA_10GB'), ...voucher('LATE10') },
    'VOUCHER_EXPIRED',
  ],
  [
    'a voucher below its minimum',
    'aina',
    'TOPUP',
    { ...under(MINE, 'TZDATA_5GB'), ...voucher('WELCOME5') },
    'VOUCHER_INSUFFICIENT_MIN_CART',
  ],
  [
    'a voucher that is on a line',
    'aina',
    'TOPUP',
    { ...under(MINE, 'TZDATA_5GB'), ...voucher('ONCE5') },
    'VOUCHER_ALREADY_USED',
  ],
  [
    'resuming what the operator suspended',
    'imran',
    'REACTIVATION',
    under('50603', 'AZREACTIVATION'),
    'SUSPENDED_BY_OPERATOR',
  ],
  ['the line that refuses', 'fara', 'TOPUP', under('50304', 'TZDATA_5GB'), 'NO_ACTIVE_NETWORK_ENTITY'],
])('refused, with nothing changed: %s', async (_, who, category, items, code) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  const everybody = () => Promise.all([who, 'dina', 'imran'].map(recordsOf));
  const before = await everybody();
  const answer = await (await platform.signIn(who)).order(category, items);
  expect(answer).toMatchObject({ status: 'REFUSED', errorCodeList: [code] });
  expect(await everybody()).toEqual(before);
  expect(warn).toHaveBeenCalledTimes(code === 'PRICE_PB' ? 1 : 0);
});

test('points pay when they cover the sum, else the wallet, else the card', async () => {
  const aina = await platform.signIn('aina');
  const paidBy = [];
  for (const name of ['TZDATA_5GB', 'TZDATA_10GB', 'TZVOICE_100']) {
    await aina.buy('TOPUP', under(MINE, name));
    paidBy.push((await aina.lastPayment())?.paymentMeanOuid);
  }
  expect(paidBy).toEqual(['9102', '9101', '9103']);
  expect([await balanceOf(aina, 'MYR_LOYALTY'), await aina.wallet()]).toEqual([0, 550]);
});

test('an accepted order takes what pays for it, keeps to that, and gives it back when it fails', async () => {
  const aina = await platform.signIn('aina');
  const holdings = async () => [
    await balanceOf(aina, 'MYR_LOYALTY'),
    await aina.wallet(),
    await balanceOf(aina, 'ADDON_STAMPS_LOYALTY'),
  ];
  const withVoucher = { ...under(MINE, 'TZDATA_10GB'), ...voucher('HORSE2026') };
  await platform.control.nextOrder({ state: 'IN_PROGRESS', times: 3 });
  const byPoints = await aina.order('TOPUP', under(MINE, 'TZDATA_5GB'));
  const byCredits = await aina.order('TOPUP', withVoucher);
  const byStamps = await aina.order('TOPUP', under(MINE, 'KOYOUTUBE10GB'));
  expect(await holdings()).toEqual([0, 1350, 3]);
  expect((await aina.order('TOPUP', withVoucher)).errorCodeList).toEqual(['VOUCHER_ALREADY_REDEEMED']);

  for (const { uuid } of [byPoints, byStamps]) await platform.control.endOrder(uuid, 'FAILED');
  expect(await holdings()).toEqual([1200, 1350, 13]);
  await platform.control.endOrder(byCredits.uuid, 'COMPLETED');
  expect(await holdings()).toEqual([1200, 1350, 13]);
  expect(await aina.lastPayment()).toMatchObject({ amount: 1200, paymentMeanOuid: '9101' });
  expect(await aina.namesOn(MINE)).toContain('PVOUCHER');
});

test('a voucher worth more than the order makes it free, once', async () => {
  const aina = await platform.signIn('aina');
  const items = { ...under(MINE, 'TZDATA_10GB'), ...voucher('BIG100') };
  await aina.buy('TOPUP', items);
  expect([(await aina.lastPayment())?.amount, await aina.wallet()]).toEqual([0, 2550]);
  expect((await aina.order('TOPUP', items)).errorCodeList).toEqual(['VOUCHER_ALREADY_USED']);
});

test('add-ons and roaming passes earn stamps, and ten stamps buy a pass that waits', async () => {
  const imran = await platform.signIn('imran');
  await imran.buy('TOPUP', under('50601', 'TZTIKTOK5GB'));
  for (let count = 0; count < 3; count++) await imran.buy('TOPUP', under('50601', 'OMBREL_ROAMING_ZONEB_1'));
  await imran.buy('TOPUP', under('50601', 'KORLH2'));
  expect([await balanceOf(imran, 'ADDON_STAMPS_LOYALTY'), await balanceOf(imran, 'RLH2_STAMPS_LOYALTY')]).toEqual([
    24, 0,
  ]);
  expect(await imran.buckets('0123456761')).toMatchObject({
    ROAMING_ZONEB_DATA_CREDIT: [3 * GB, 3 * GB],
    RLH2Activation: [1, 1],
  });
});

test('the birthday reward comes once', async () => {
  const imran = await platform.signIn('imran');
  await imran.buy('TOPUP', under('50601', 'BZREWARD2GB'));
  expect((await imran.buckets('0123456761')).REWARD_DATA_CREDIT).toEqual([2 * GB, 2 * GB]);
  expect((await imran.order('TOPUP', under('50601', 'BZREWARD2GB'))).errorCodeList).toEqual([
    'REWARD_ALREADY_REDEEMED',
  ]);
});

test("the outcomes of Fara's lines", async () => {
  const fara = await platform.signIn('fara');
  const buyOn = (line: string) => fara.order('TOPUP', under(line, 'TZDATA_5GB'));
  const [slow, unreadable] = [await buyOn('50303'), await buyOn('50305')];
  expect((await fara.endOf(await buyOn('50302'))).state).toBe('FAILED');
  expect(await fara.namesOn('50302')).not.toContain('TZDATA_5GB');
  expect((await fara.poll(slow.uuid)).state).toBe('IN_PROGRESS');
  expect((await fara.send('GET', `${PRIVATE}/productOrder/sandBoxUuid/${unreadable.uuid}`)).status).toBe(500);
});

describe('the wallet', () => {
  async function creditFromGateway(client: Client, statusCode: string) {
    const path = `${PUBLIC}/sandBox/generateId/type/directBankingOrderId`;
    const { directBankingOrderId: orderId } = await client.ask<{ directBankingOrderId: string }>('GET', path);
    const { chksum } = await platform.control.gatewayResult({ orderId, amount: '10.50', statusCode, channel: 'fpx' });
    const characteristics = { orderId, amount: '10.50', statusCode, securityKey: chksum };
    return (changes = {}, price = 1050) =>
      client.order('ACT', {
        ACT_WALLET: { price },
        DIRECT_BANKING: { characteristics: { ...characteristics, ...changes } },
      });
  }

  test('is credited from a card, never from itself or from points', async () => {
    const aina = await platform.signIn('aina');
    await aina.buy('ACT', { ACT_WALLET: { price: 1000 } });
    expect([
      await aina.wallet(),
      await balanceOf(aina, 'MYR_LOYALTY'),
      (await aina.lastPayment())?.paymentMeanOuid,
    ]).toEqual([3550, 1200, '9103']);
  });

  test("takes a gateway's result once, and only as the gateway gave it", async () => {
    const chen = await platform.signIn('chen');
    const credit = await creditFromGateway(chen, '00');
    const pending = await creditFromGateway(chen, '22');
    for (const forged of [credit({ amount: '99.00' }, 9900), credit({}, 9900), pending({ statusCode: '00' })]) {
      expect((await forged).errorCodeList).toEqual(['BAD_DIRECT_BANKING_SECURITY_KEY']);
    }
    expect((await credit({ orderId: 'AINAX1001-1' })).errorCodeList).toEqual(['UNAUTHORIZED_ORDER']);
    expect((await pending()).status).toBe('VALIDATED');
    expect((await chen.endOf(await (await creditFromGateway(chen, '11'))())).state).toBe('FAILED');
    expect((await chen.endOf(await credit())).state).toBe('COMPLETED');
    expect((await credit()).errorCodeList).toEqual(['DUPLICATED_DIRECT_BANKING']);
    expect(await chen.wallet()).toBe(1050);
  });
});

test('a new means of payment replaces the old one, unless the bank declines it', async () => {
  const aina = await platform.signIn('aina');
  const register = (braintreeNonce: string) =>
    aina.order('PAYMENT_MEAN', {
      BRAINTREEPAYMENTMEAN: { characteristics: { braintreeNonce, OLD_PAYMENT_MEAN_OUID: '9103' } },
    });
  const inForce = async () =>
    (await recordsOf('aina')).customerConnected.paymentMeans
      .filter(({ endDateTime = 0 }) => endDateTime > Date.now())
      .map(mean => mean.characteristics.type);

  expect((await aina.endOf(await register('sample-card-declined.a'))).state).toBe('FAILED');
  expect((await register('sample-card-refused.a')).status).toBe('REFUSED');
  expect(await inForce()).toEqual(['CREDIT_CARD']);
  await aina.endOf(await register('sample-paypal.a'));
  expect(await inForce()).toEqual(['PAYPAL']);
  expect((await register('sample-paypal.a')).status).toBe('REFUSED');
});

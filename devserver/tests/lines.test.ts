import { GB } from '../data/offering';
import type { Customer, Resource } from '../records';
import { BILLING_CYCLE, DAY } from '../time';
import { platformForTests, PRIVATE, PUBLIC, under, type Client } from './client';

const platform = platformForTests();
const MINE = '50001';
const NEW = '100';
const recordsOf = (name: string) => platform.control.customer(`${name}@example.com`);
const productOf = async (name: string, ouid: string) =>
  (await recordsOf(name)).product.find(product => product.ouid === ouid);
const plannedChanges = async (client: Client) =>
  (await client.read<Customer['sandBox']>('/sandBox')).map(({ uuid }) => uuid);
const freeOfKind = (kind: string) =>
  platform.visitor.ask<Resource[]>('GET', `${PUBLIC}/resource/resourceSpecificationOuid/${kind}`);
const card = (parent: string, productSerialNumber = '896012345678901234') => ({
  RZSIM: { parent, product: { productSerialNumber } },
});

describe('a change of plan', () => {
  const smallPlan = under(MINE, 'PPELVAR', 'OZDATA20GB', 'OZVOICE_2_200');

  test('at renewal waits as a sandbox, costs nothing yet, and can be deleted by its owner only', async () => {
    const aina = await platform.signIn('aina');
    const before = await aina.namesOn(MINE);
    const { uuid } = await aina.order('CHANGEPLAN', smallPlan, { expectedCompletionDate: Date.now() + 12 * DAY });
    expect(await plannedChanges(aina)).toContain(uuid);
    expect([await aina.namesOn(MINE), await aina.wallet()]).toEqual([before, 2550]);

    const path = `${PRIVATE}/sandBox/uuid/${uuid}`;
    expect((await (await platform.signIn('dina')).send('DELETE', path)).status).toBe(404);
    await aina.ask('DELETE', path);
    expect(await plannedChanges(aina)).not.toContain(uuid);
  });

  test('at once replaces the options, and begins a month, and leaves number, SIM and running top-ups alone', async () => {
    const aina = await platform.signIn('aina');
    await aina.buy('CHANGEPLAN', smallPlan);
    expect((await productOf('aina', MINE))?.nextRenewalDate).toBeGreaterThan(Date.now() + 29 * DAY);
    expect(await aina.namesOn(MINE)).toEqual([
      'OZDATA20GB',
      'OZVOICE_2_200',
      'PPELVAR',
      'RZMSISDN',
      'RZSIM',
      'TZDATASP2H200GB',
      'TZDATA_5GB',
      'TZYOUTUBE5GB',
    ]);
    const buckets = await aina.buckets('0123456701');
    expect(buckets).toMatchObject({
      DATA_CREDIT: [25 * GB, 25 * GB],
      VOICE_CREDIT: [12000, 12000],
      SACHET_DATA_CREDIT: [150 * GB, 200 * GB],
    });
    expect(buckets).not.toHaveProperty('SMS_CREDIT');
    expect((await aina.lastPayment())?.amount).toBe(2800);
  });

  test('takes place and is paid when its date has come; the renewal moves on by 30 days', async () => {
    const aina = await platform.signIn('aina');
    const due = (await productOf('aina', '50002'))?.nextRenewalDate ?? 0;
    jest.spyOn(Date, 'now').mockReturnValue(due + 1000);
    expect(await plannedChanges(aina)).toEqual([]);
    expect(await aina.namesOn('50002')).toEqual([
      'BZPROMO',
      'OZUPDATA6MBPS',
      'OZUPVOICE_2_200',
      'PPELVAR',
      'PVOUCHER',
      'RZMSISDN',
      'RZSIM',
    ]);
    expect((await aina.lastPayment())?.amount).toBe(5300);
    expect((await productOf('aina', '50002'))?.nextRenewalDate).toBe(due + BILLING_CYCLE);
  });

  test.each([
    ['without a voucher', {}, 9450],
    ['with RM10 off each month', { PVOUCHER: { characteristics: { VOUCHER_EXTERNAL_ID: 'PLAN10' } } }, 6750],
  ])('paid ahead %s', async (_, voucher, expected) => {
    const aina = await platform.signIn('aina');
    const priced = (dutyFreeAmount: string, taxIncludedAmount: string) => ({
      parent: MINE,
      product: { productPrices: [{ price: { dutyFreeAmount, taxIncludedAmount } }] },
    });
    await aina.buy('CHANGEPLAN', {
      ...under(MINE, 'PPELVAR', 'OZDATA40GB', 'OZVOICE_2_100'),
      UPFRONT_PAYMENT: priced('10500', '11130'),
      UPFRONT_ADJUST_RENEW: priced('3500', '3710'),
      UPFRONT_DISCOUNT_90DAYS: priced('1050', '1113'),
      ...voucher,
    });
    expect((await aina.lastPayment())?.amount).toBe(expected);
  });

  test('turns a line on that was off', async () => {
    const mei = await platform.signIn('mei');
    await mei.buy('CHANGEPLAN', under('50704', 'PPELVAR', 'OZDATA20GB'));
    const line = await productOf('mei', '50704');
    expect(line).toMatchObject({ characteristics: { MODE: 'ON' }, endDateTime: null });
    expect(line?.nextRenewalDate).toBeGreaterThan(Date.now() + 29 * DAY);
  });
});

describe('an activation', () => {
  test('of an eSIM makes a line with number, buckets and resource, and rewards the referral', async () => {
    const dina = await platform.signIn('dina');
    const [[number], [esim]] = [await freeOfKind('11'), await freeOfKind('12')];
    const answer = await dina.order('SIGNUP', {
      SPELVAR: {},
      ...under(NEW, 'PPELVAR', 'OZDATA20GB', 'BZACTIVATIONREQUEST'),
      BMGM: { parent: NEW, product: { productSerialNumber: 'IMRAN1009' } },
      RZESIM: { parent: NEW, price: 530, product: { productSerialNumber: esim?.resourceSerialNumber } },
      RZMSISDN: { parent: NEW, product: { resourceOuid: number?.ouid } },
    });
    expect(answer.characteristics).toEqual({ primaryResourceValue: '0128881000' });
    const { orderItems } = await dina.endOf(answer);

    const { product, resource } = await recordsOf('dina');
    const line = product.find(({ name }) => name === 'SPELVAR');
    expect(line).toMatchObject({ status: 'ACTIVE', characteristics: { MODE: 'ON' } });
    for (const item of orderItems)
      expect(item).toMatchObject({ product: { productRelationships: [{ targetProductOuid: line?.ouid }] } });
    const modifierOuid = resource[0]?.modifierOuid;
    expect(resource).toMatchObject([
      { resourceSerialNumber: '0128881000', status: 'ACTIVE' },
      { type: 'eSIM', status: 'ACTIVE', modifierOuid, characteristics: { MatchingId: 'SAMPLE-1' } },
    ]);
    expect(await dina.buckets('0128881000')).toEqual({ DATA_CREDIT: [32 * GB, 32 * GB] });
    expect((await dina.lastPayment())?.amount).toBe(2530);
    expect(await (await platform.signIn('imran')).namesOn('50601')).toContain('BGODFATHER');
    expect((await recordsOf('imran')).loyaltyBalances).toContainEqual({ unit: 'MYR_LOYALTY', balance: 2300 });
    expect(await freeOfKind('11')).not.toContainEqual(number);
    expect((await freeOfKind('12')).map(({ ouid }) => ouid)).toEqual(['62002', '62003']);
  });

  test("of an ordered line with other options doesn't keep the old ones", async () => {
    const gita = await platform.signIn('gita');
    await gita.buy('SIGNUP', { ...card('50401'), ...under('50401', 'PPELVAR', 'OZDATA_10GB') });
    expect(await gita.namesOn('50401')).toEqual(['OZDATA_10GB', 'PPELVAR', 'RZMSISDN', 'RZSIM']);
    expect(await gita.buckets('0123456741')).toEqual({ DATA_CREDIT: [10 * GB, 10 * GB] });
    expect((await recordsOf('gita')).resource.map(({ status }) => status)).toEqual(['ACTIVE', 'ACTIVE']);
  });

  test('of a line that waits for a ported number gives it that number', async () => {
    const hana = await platform.signIn('hana');
    await hana.buy('SIGNUP', { ...card('50501'), ...under('50501', 'PPELVAR', 'OZDATA_10GB') });
    expect(await hana.buckets('0149876543')).toEqual({ DATA_CREDIT: [10 * GB, 10 * GB] });
    expect((await recordsOf('hana')).productOrder.map(({ state }) => state)).toEqual(['COMPLETED', 'COMPLETED']);
  });

  test.each([
    ['ben', '896012345678901234', '61001', 'NO_INDIVIDUAL_IDENTIFICATION'],
    ['emir', '896012345678901234', '61001', 'VALIDATED_IDENTIFICATION_NOT_FOUND'],
    ['dina', '896000000000000001', '61001', 'SIM_NOT_AVAILABLE'],
    ['dina', '896012345678901234', '61002', 'MSISDN_NOT_AVAILABLE'],
    ['dina', '896012345678901234', '60001', 'MSISDN_NOT_AVAILABLE'],
  ])('by %s with SIM %s and number %s is refused: %s', async (name, serial, resourceOuid, code) => {
    const items = {
      SPELVAR: {},
      ...under(NEW, 'PPELVAR'),
      ...card(NEW, serial),
      RZMSISDN: { parent: NEW, product: { resourceOuid } },
    };
    expect((await (await platform.signIn(name)).order('SIGNUP', items)).errorCodeList).toEqual([code]);
  });
});

test('a SIM order has its delivery at once, and costs only the fee', async () => {
  const dina = await platform.signIn('dina');
  const items = (DELIVERY_POSTCODE: string) => ({
    SPELVAR: {},
    ...under(NEW, 'PPELVAR', 'OZDATA40GB'),
    RZMSISDN: { parent: NEW, product: { resourceOuid: '61001' } },
    AZSIMDELIVERY: {
      parent: NEW,
      price: 1060.0000000000002,
      characteristics: { DELIVERY_TYPE: 'P', DELIVERY_POSTCODE },
    },
  });
  expect((await dina.order('SIGNUP', items('93000'))).errorCodeList).toEqual(['DELIVERY_PARTNER_CLOSED']);
  await platform.control.nextOrder({ state: 'IN_PROGRESS' });
  const { uuid } = await dina.order('SIGNUP', items('50450'));
  expect(await dina.read('/resourceDelivery')).toMatchObject([{ characteristics: { DELIVERY_TYPE: 'P' } }]);

  await platform.control.endOrder(uuid, 'COMPLETED');
  const { product, paymentRequest } = await recordsOf('dina');
  expect(product.map(({ name, status }) => `${name} ${status}`).sort()).toEqual([
    'OZDATA40GB CREATED',
    'PPELVAR CREATED',
    'RZMSISDN CREATED',
    'SPELVAR CREATED',
  ]);
  expect(paymentRequest).toMatchObject([{ amount: 1060, bpmEventName: 'paymentDeliveryResultMsg' }]);
});

test('a line stops renewing, is suspended, gets a new SIM for nothing, is resumed and ends', async () => {
  const imran = await platform.signIn('imran');
  const line = () => productOf('imran', '50601');
  await imran.buy('SWITCH_MODE', {
    SPELVAR: { action: 'MODIFY', characteristics: { MODE: 'PENDING_OFF' }, product: { ouid: '50601' } },
  });
  await imran.buy('SUSPENSION', {
    ACTSUSPENSION: { parent: '50601', characteristics: { SUSPENSION_REASON: 'CUSTOMER' } },
  });
  expect(await line()).toMatchObject({
    status: 'SUSPENDED',
    characteristics: { MODE: 'PENDING_OFF', SUSPENSION_REASON: 'CUSTOMER' },
  });

  const RZESIM = { parent: '50601', price: 530, product: { productSerialNumber: '896000000000009001' } };
  await imran.buy('CHANGE_RESOURCE', { ...under('50601', 'AZSIMSWAP', 'ESIM'), RZESIM });
  const { resource, paymentRequest } = await recordsOf('imran');
  expect(resource.filter(({ modifierOuid }) => modifierOuid === '70601').map(({ type }) => type)).toEqual([
    'STANDARD_MSISDN',
    'eSIM',
  ]);
  expect(paymentRequest).toEqual([]);

  await imran.buy('REACTIVATION', under('50601', 'AZREACTIVATION'));
  expect(await line()).toMatchObject({ status: 'ACTIVE' });
  expect((await line())?.characteristics).not.toHaveProperty('SUSPENSION_REASON');
  await imran.buy('TERMINATION', under('50601', 'ACTTERMINATION'));
  expect(await line()).toMatchObject({ status: 'TERMINATED', endDateTime: expect.any(Number) });
});

test.each([
  ['dina', 'RZSIM', '896012345678901234', []],
  ['dina', 'RZSIM', '123456789012345678', ['SIM_NOT_FOUND']],
  ['dina', 'BMGM', 'CHENX1003', []],
  ['dina', 'BMGM', 'NOONE0000', ['GODFATHER_ERROR']],
  ['dina', 'BMGM', 'FAMIL1001', ['GODFATHER_GODCHILD_NRIC']],
  ['dina', 'BMGM', 'DINAX1004', ['SUBSCRIBER_AS_REFERRER']],
  ['gita', 'BZACTIVATIONREQUEST', undefined, []],
  ['aina', 'BZACTIVATIONREQUEST', undefined, ['NOT_FIRST_SUBSCRIPTION']],
])(
  '%s checks %s %s before an order: %j, and nothing is created',
  async (name, offering, productSerialNumber, errorCodeList) => {
    const client = await platform.signIn(name);
    const before = await recordsOf(name);
    const productOrder = await client.orderOf('SIGNUP', {
      [offering]: { parent: NEW, product: { productSerialNumber } },
    });
    expect(await client.ask('POST', `${PUBLIC}/productOrder/signup`, { productOrder })).toMatchObject({
      errorCodeList,
    });
    expect(await recordsOf(name)).toEqual(before);
  },
);

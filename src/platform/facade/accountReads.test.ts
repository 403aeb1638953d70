/*
 * Checks the reads of accountReads.ts, and a few of its neighbours, through the public velmora
 * object against a local platform. A customer is signed in before each test, and mocks and clocks
 * are put back after it. The first tests compare payments and vouchers with the sample data. The
 * later ones damage records, delay the wallet or answer with a web page, to fix which reads must
 * reject and which may return less.
 */
import { untilTrue } from '@test/idleClock';
import { withLocalPlatform } from '@test/localPlatform';
import { aProduct } from '@test/records';
import { signInAs } from '@test/signIn';

import { daysToMillis, velmora, type PaymentTransaction, type VoucherQuery } from '..';

const local = withLocalPlatform();
beforeEach(() => signInAs('aina'));
// The test of the slow wallet replaces fetch and the timers. Without this, the tests after it
// would run with its held-back wallet and its stopped clock.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * This is 1024 * 1024, so 40 * GB below gives the text '41943040'.
 */
const GB = 1_048_576;

/**
 * The period ends now and begins 90 days earlier. It is worked out at the call, not when the tests
 * are loaded.
 */
const readHistory = () =>
  velmora.getPayments('DUE_LETTERED', { begin: Date.now() - daysToMillis(90), end: Date.now() });
/**
 * Takes the last part of the transaction id as a number, so 'T-20001-1' gives 1. A transaction
 * without a payment request is named by its first balance, and one with neither gives NaN.
 */
const serialOf = ({ paymentRequests, balances }: PaymentTransaction) =>
  Number((paymentRequests[0] ?? balances[0])?.transactionId.split('-').at(-1));
/**
 * Both ends are included, so range(6, 18) gives 13 numbers.
 */
const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

it('lists the payments of three months, newest first', async () => {
  // The serials don't follow the dates, so the order has to be spelled out. The ranges are nested
  // lists until flat() joins them, which makes 37 payments.
  const expected = [36, 1, 4, 5, 31, range(6, 18), 2, 19, 20, 21, 30, range(22, 29), 3, 32, 35, 37, 33, 34];
  expect((await readHistory()).map(serialOf)).toEqual(expected.flat());
});

it('tells what each payment was for', async () => {
  const history = await readHistory();
  // Gives undefined for an unknown serial. The ?. in the checks then makes the comparison fail
  // instead of raising a TypeError.
  const transaction = (serial: number) => history.find(candidate => serialOf(candidate) === serial);

  // toMatchObject ignores further fields of an item, but the lists must have the same length. An
  // additional paid item or credit would fail here.
  expect(transaction(2)?.paidItems).toMatchObject([
    {
      name: 'PPELVAR',
      amount: 4100,
      detail: [
        { label: 'DATA_CREDIT', value: String(40 * GB) },
        { label: 'FACEBOOK_DATA_CREDIT', value: String(10 * GB) },
        { label: 'SMS_CREDIT', value: '10' },
        { label: 'VOICE_CREDIT', value: '6000' },
      ],
    },
  ]);
  expect(transaction(33)?.paidItems).toMatchObject([
    { name: 'PPELVAR', amount: 2000 },
    { name: 'BZACTIVATION', amount: 0 },
    { name: 'RZESIM', amount: 500 },
  ]);
  // This transaction has a balance and no payment request, so it is the case where serialOf falls
  // back to the balance.
  expect(transaction(37)).toMatchObject({ balances: [{}], paymentRequests: [], paidItems: [] });
});

// Each row has a query and the codes that it removes from the unfiltered list. An amount of 1999
// removes WELCOME5, but the row with 2000 removes nothing. The row with 0 makes sure that zero
// counts as an amount and not as a missing one.
it.each<[VoucherQuery, string[]]>([
  [{ orderAmount: 1999 }, ['WELCOME5']],
  [{ orderAmount: 0 }, ['WELCOME5']],
  [{ orderAmount: 2000, orderCategory: 'CHANGEPLAN', subscriptionExternalId: 'SUB50001' }, []],
  [{ orderCategory: 'TOPUP' }, ['PLAN10']],
  [{ subscriptionExternalId: 'SUB50002' }, ['MINE5']],
  [{ offeringNames: ['OZDATA20GB'] }, ['MINE5']],
  [{ offeringNames: ['OZSMS10', 'OZDATA30GB'] }, []],
  [
    { takenVoucherProducts: ['ONCE5', 'BIG100'].map(code => aProduct('', { productSerialNumber: code })) },
    ['BIG100', 'ONCE5'],
  ],
])('for the order %j, leaves out the vouchers %j', async (query, withheld) => {
  const codesFor = async (order: VoucherQuery) =>
    (await velmora.fetchAvailableVouchers(order)).map(voucher => voucher.externalId);
  const offered = await codesFor(query);

  // The result keeps the order of the unfiltered list. That is why the last row expects BIG100
  // before ONCE5, although its products are given the other way round.
  expect((await codesFor({})).filter(code => !offered.includes(code))).toEqual(withheld);
});

it('reads the keys for paying', async () => {
  expect(await velmora.getBraintreeClientToken(true)).toBe('sample-client-token');
  expect(await velmora.getDirectBankingOrderId()).toContain('AINAX1001');
});

// The call runs before expect sees its result, so an error thrown at once would fail the test.
// Only a rejected promise passes.
it.each(['voucherDetails', 'getOperator', 'getProductOrderBySandBoxUuid'] as const)(
  "%s rejects, and does not throw, for a text that can't be part of a path",
  name => expect(velmora[name]('..')).rejects.toThrow('path'),
);

it('still reads the lines, payments and record of a customer with damaged data', async () => {
  const { login, appliedBillingCharge } = await local.control.customer('aina@example.com');
  // The JSON text breaks off inside a value and can't be parsed. The line must still be listed,
  // with an empty alias.
  login.customerPreference.characteristics['0123456701'] = '{"alias":"Mi';
  // Serial 1 is already in the history. The added charge must join that payment, so the count
  // stays at 37 and the unknown product shows up at index 1.
  const firstPayment = 'T-20001-1';
  appliedBillingCharge.push({
    transactionId: firstPayment,
    productSpecificationsRef: [{ name: 'TZUNKNOWN' }],
    taxIncludedAmount: 700,
    appliedBillingTaxRates: [],
  });
  await local.control.changeCustomer('aina@example.com', { login, appliedBillingCharge });
  // The status is 500 because getCustomer takes a 404 for a new customer and would give a wallet
  // with the amount 0 instead of null.
  await local.control.answer({ path: '/billing/accountWallet', status: 500 });

  expect(await velmora.getCustomer()).toMatchObject({ fullName: 'Aina Contoh', wallet: null });
  const lines = await velmora.getPhoneLines();
  expect(lines).toHaveLength(4);
  expect(lines[0]).toMatchObject({ number: '0123456701', alias: '', rank: 1 });
  const history = await readHistory();
  expect(history).toHaveLength(37);
  expect(history[1]?.paidItems).toMatchObject([{ name: 'TZDATA_5GB' }, { name: 'TZUNKNOWN', amount: 700, vat: 0 }]);
});

it('waits for a slow wallet only if the caller needs it', async () => {
  // The listed functions stay real, so work queued with them goes on while the faked clock stands
  // still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'clearImmediate', 'queueMicrotask'] });
  // Kept before the spy is set, because the mock sends its requests through it and would otherwise
  // call itself.
  const send = globalThis.fetch;
  let answer: (() => void) | undefined;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, request) => {
    if (String(url).endsWith('/accountWallet')) await new Promise<void>(resolve => (answer = resolve));
    return send(url, request);
  });
  const [customer, customerWithWallet] = [velmora.getCustomer(), velmora.getCustomer({ needsWallet: true })];
  // The clock may move only once the wallet request is being held back. Otherwise the time could
  // pass before anyone waits for the wallet.
  await untilTrue(() => answer !== undefined);
  // Ten seconds is more than the 5000 milliseconds of WALLET_PATIENCE, so the first call gives up
  // on the wallet and the second goes on waiting.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await customer).toMatchObject({ fullName: 'Aina Contoh', wallet: null });
  answer?.();
  expect(await customerWithWallet).toMatchObject({ wallet: { currencyCode: 'MYR' } });
});

describe("answers that aren't JSON", () => {
  // The status is 200, so the read can't fail because of the status. What is tested is a body that
  // isn't JSON.
  const answerWithPage = (path: string) => local.control.answer({ path, status: 200, body: '<html>', times: 0 });

  it.each<[string, () => Promise<unknown>]>([
    ['lines', () => velmora.getSubscriptions()],
    ['usage', () => velmora.getUsages('0123456701')],
    ['next plan', () => velmora.getNextPlan('50002')],
    ['payments', readHistory],
    ['vouchers', () => velmora.fetchAvailableVouchers()],
    ['deliveries', () => velmora.getResourceDeliveries()],
    ['activity', () => velmora.getTimelineDetail('N1')],
    ['roaming', () => velmora.getRoamingBundle()],
    ['free numbers', () => velmora.getAvailablePhoneNumbers()],
    ['preference to store a language in', () => velmora.updateLocale({ language: 'ms' })],
  ])('fail the read of the %s', async (_, read) => {
    await answerWithPage('/v1/');
    await expect(read()).rejects.toThrow('unableToJoinServer');
  });

  // These two give null where the reads above reject, so their callers must expect an empty
  // result.
  it.each<[string, () => Promise<unknown>, unknown]>([
    ['free eSIM', () => velmora.getAvailableEsimSerialNumber(), null],
    ['card token', () => velmora.getBraintreeClientToken(true), null],
  ])('leave the %s empty', async (_, read, expected) => {
    await answerWithPage('/v1/');
    expect(await read()).toEqual(expected);
  });

  // One broken answer at a time is enough to make the lines unreliable. An empty list would tell a
  // customer with lines that she has none, so the read must reject.
  it.each([
    '/productOffering',
    '/resourceSpecification',
    '/private/v1/product',
    '/private/v1/resource',
    '/productOrder',
  ])('to %s never look like a customer without lines', async path => {
    await local.control.answer({ path, status: 200, body: '<html>', times: 0 });
    await expect(velmora.getSubscriptions()).rejects.toThrow();
  });

  // The ouid survives in every row because it has two sources. Without the customer record it
  // comes from the login, and without the login it comes from the customer record.
  it.each([
    ['/individual', { fullName: undefined, email: 'aina@example.com' }],
    ['/customer/connected', { fullName: 'Aina Contoh', paymentMeans: [], taxExemption: [] }],
    ['/v1/login', { fullName: 'Aina Contoh', email: '' }],
  ])('to %s only leave out fields of the customer', async (path, record) => {
    await answerWithPage(path);
    expect(await velmora.getCustomer()).toMatchObject({ ouid: '20001', ...record });
  });

  // Here both sources of the ouid are gone, so nothing says whose record it would be.
  it('never invent a customer', async () => {
    await answerWithPage('/v1/');
    await expect(velmora.getCustomer()).rejects.toThrow();
  });
});

/*
 * Sends orders for plans, boosters, wallet credit, cards and statements through `velmora` to a
 * local platform, then reads the outcome back through the same client or from `local.control`.
 * Each test starts signed in as `aina`, and some then switch to another customer. `complete` is
 * used where a test goes on to check the order's effect, and `codesOf` where the platform's codes
 * matter, an empty list meaning that it accepted the order. Money is counted in hundredths, and
 * the expected figures assume the same starting data for each test.
 */
import { withLocalPlatform } from '@test/localPlatform';
import {
  codesOf,
  complete,
  endOf,
  itemsSent,
  namesSent,
  onSale,
  orderingFor,
  readLine,
  registerCard,
  registeredCards,
  walletAmount,
} from '@test/orders';
import { namesOf } from '@test/records';
import { signInAs } from '@test/signIn';

import { daysToMillis, velmora, VlmrLibrary } from '..';

const local = withLocalPlatform();
beforeEach(() => signInAs('aina'));

/**
 * This is 1024 × 1024, so the usages count data in kilobytes.
 */
const GB = 1_048_576;
const AINA = '0123456701';

/**
 * Gives undefined when there are no usages or none is labelled `DATA_CREDIT`, so the comparison
 * with an amount fails instead of the lookup throwing.
 */
const dataLeft = async (number: string) =>
  (await velmora.getUsages(number))?.find(({ label }) => label === 'DATA_CREDIT')?.currentValue;

/**
 * Takes the first payment as the newest. The period runs from 0 to beyond the present, so a
 * payment made during the test falls inside it. A customer without payments gives undefined.
 */
async function lastPayment() {
  const [newest] = await velmora.getPayments('DUE_LETTERED', { begin: 0, end: Date.now() + daysToMillis() });
  return newest?.paymentRequests[0]?.amount;
}

describe('a plan', () => {
  it('is changed at once', async () => {
    const options = await onSale('OZVOICE400', 'OZDATA_10GB');
    await complete(velmora.changePlan({ ...(await orderingFor(AINA)), options }));
    expect(await readLine(AINA)).toMatchObject({
      optionNames: ['OZDATA_10GB', 'OZVOICE400'],
      price: { dutyFreeAmount: 2700 },
    });
  });

  it('is changed at the renewal, unless that is cancelled', async () => {
    // Passing the line's next renewal date as `expectedCompletionDate` makes this a planned
    // change. The test above leaves it out, and the change applies at once.
    const { ouid, nextRenewalDate: expectedCompletionDate, optionNames } = await readLine(AINA);
    const voucher = { externalId: 'PLAN10' };
    const options = await onSale('OZDATA_10GB');
    const change = { ...(await orderingFor(AINA)), options, voucher, expectedCompletionDate };
    expect(await codesOf(velmora.changePlan(change))).toEqual([]);

    const next = await velmora.getNextPlan(ouid);
    expect(namesOf(next?.options)).toEqual(['OZDATA_10GB']);
    expect(next?.voucher).toMatchObject({ dutyFreeAmount: 1000, taxIncludedAmount: 1000 });
    // The planned change exists beside the current plan: the line still has the options it had
    // before the order.
    expect(await readLine(AINA)).toMatchObject({ optionNames });

    await velmora.deleteSandBoxByUuid(next?.uuid ?? '');
    expect(await velmora.getNextPlan(ouid)).toBeNull();
  });

  it('includes a retired option that the customer has, and leaves the decision to the platform', async () => {
    // These options belong to another line. Getting `EXPIRED_OFFER` back for them shows that the
    // client sent the retired one instead of dropping it.
    const { options } = await readLine('0123456704');
    expect(await codesOf(velmora.changePlan({ ...(await orderingFor(AINA)), options }))).toEqual(['EXPIRED_OFFER']);
  });

  it('is paid 90 days ahead with 10 percent off', async () => {
    const options = await onSale('OZDATA40GB', 'OZVOICE_2_100');
    const [validity] = await onSale('UPFRONT_DISCOUNT_90DAYS');
    const bonuses = VlmrLibrary.updateUpfrontProductOfferings(validity, options, await velmora.getCatalog());
    await complete(velmora.changePlan({ ...(await orderingFor(AINA)), options, bonuses }));

    // The 90 days are 3 renewals, as `MAX_OCCURRENCE_NUMBER` says: 3 × 3500 = 10500, less 10
    // percent (1050) is 9450.
    expect(await lastPayment()).toBe(9450);
    const { products } = await readLine(AINA);
    expect(products.find(({ name }) => name === 'UPFRONT_ADJUST_RENEW')?.characteristics).toMatchObject({
      MAX_OCCURRENCE_NUMBER: '3',
      DISCOUNT: '10',
    });
  });

  it('sends unchanged products back as they came', async () => {
    // The null fields matter: a missing field doesn't equal null in this comparison, so the
    // product has to arrive with them intact.
    const ouids = { ouid: '1', productOfferingOuid: '2', billingAccountOuid: '3' };
    const product = { ...ouids, name: 'KEPT', status: 'ACTIVE', agreements: null, characteristics: null };
    const change = { ...(await orderingFor(AINA)), options: await onSale('OZDATA_10GB'), held: true };
    await velmora.changePlan({ ...change, unchangedProducts: [product] });
    expect(await itemsSent(local.control)).toContainEqual(expect.objectContaining({ action: 'NO_CHANGE', product }));
  });

  it('has its renewal switched off and on', async () => {
    const { customerOuid } = await orderingFor(AINA);
    await complete(velmora.changeSubscriptionMode({ customerOuid, lineNumber: AINA, on: false }));
    // Switching off isn't final at once: the completed order leaves the line at `PENDING_OFF`,
    // from which it can be switched on again.
    expect(await readLine(AINA)).toMatchObject({ renewalStatus: 'PENDING_OFF' });
    await complete(velmora.changeSubscriptionMode({ customerOuid, lineNumber: AINA, on: true }));
    expect(await readLine(AINA)).toMatchObject({ renewalStatus: 'ON' });
  });
});

describe('a booster', () => {
  it('costs the tax too for a customer who is not exempt', async () => {
    await signInAs('chen');
    await registerCard();
    await complete(velmora.topUp({ ...(await orderingFor('0123456711')), topUps: await onSale('TZDATA_5GB') }));
    expect(await dataLeft('0123456711')).toBe(65 * GB);
    // A price of 1200 plus 6 percent tax makes 1272. The gateway test below pays 12.00 for the
    // same booster.
    expect(await lastPayment()).toBe(1272);
  });

  it('with a voucher is first checked, which changes nothing, and then bought', async () => {
    const purchase = { ...(await orderingFor(AINA)), topUps: await onSale('TZDATA_10GB') };
    // Kept for the comparison after the held order, which must leave the customer's whole record
    // as it was.
    const before = await local.control.customer('aina@example.com');
    const check = await velmora.topUp({ ...purchase, voucher: { externalId: 'WELCOME5' }, held: true });
    const priced = check?.productOrder?.orderItems?.find(({ product }) => product.name === 'PVOUCHER')?.product;
    expect(priced?.productPrices).toMatchObject([{ price: { taxIncludedAmount: 500 } }]);
    expect(await local.control.customer('aina@example.com')).toEqual(before);

    // The answer to the check has the voucher's characteristics and price. They go back with the
    // real order, so that it carries the voucher as it was priced.
    const { characteristics, productPrices } = priced ?? {};
    await complete(velmora.topUp({ ...purchase, voucher: { externalId: 'WELCOME5', characteristics, productPrices } }));
    expect(await dataLeft(AINA)).toBe(62 * GB);
    expect(await walletAmount()).toBe(2550 - 1500);
  });

  it('paid at the gateway carries that payment', async () => {
    const directBanking = { orderId: 'A1', amount: '12.00', statusCode: '00', channel: 'bank', securityKey: 'key' };
    await velmora.topUp({ ...(await orderingFor(AINA)), topUps: await onSale('TZDATA_5GB'), directBanking });
    // The payment is an order item of its own, after the booster. This looks at what was sent, not
    // at whether the order completes.
    expect(await namesSent(local.control)).toEqual(['TZDATA_5GB', 'DIRECT_BANKING']);
  });

  it('that the price list lacks leaves an empty order, which is refused', async () => {
    const topUps = { DATA: { ouid: 'unknown' } };
    expect(await codesOf(velmora.topUp({ ...(await orderingFor(AINA)), topUps }))).toEqual(['NO_ORDER_ITEMS']);
  });

  it('whose order fails changes nothing', async () => {
    await signInAs('fara');
    const sent = velmora.topUp({ ...(await orderingFor('0123456732')), topUps: await onSale('TZDATA_5GB') });
    expect(await endOf(sent)).toBe('FAILED');
    expect(await dataLeft('0123456732')).toBe(10 * GB);
    // Undefined means that the period has no payment at all, so the failed order wasn't charged.
    expect(await lastPayment()).toBeUndefined();
  });
});

it('credits the wallet from the card, from the gateway and with a voucher', async () => {
  const owner = { customerOuid: (await velmora.getCustomer()).ouid, billingAccountOuid: '0' };
  await complete(velmora.creditWallet({ ...owner, amount: 1000 }));
  // The wallet starts at 2550, and 2550 + 1000 = 3550.
  expect(await walletAmount()).toBe(3550);

  const orderId = (await velmora.getDirectBankingOrderId()) ?? '';
  // The gateway takes the amount as a decimal string, the wallet order as a whole number: '20.00'
  // and 2000 are the same sum. The checksum is requested for these same fields, so both uses share
  // one object.
  const payment = { orderId, amount: '20.00', statusCode: '00', channel: 'bank' };
  const directBanking = { ...payment, securityKey: (await local.control.gatewayResult(payment)).chksum };
  await complete(velmora.creditWallet({ ...owner, amount: 2000, directBanking }));
  expect(await walletAmount()).toBe(5550);

  await complete(velmora.redeemVoucher({ ...owner, billingAccountOuid: 0, voucher: { externalId: 'HORSE2026' } }));
  // The voucher adds 800: 5550 + 800 = 6350.
  expect(await walletAmount()).toBe(6350);
});

it('replaces the card and removes it', async () => {
  const [old] = await registeredCards();
  await registerCard();
  // `card` defaults to an empty object, so a missing card fails at the expectation about its
  // `ouid`.
  const [card = {}, ...others] = await registeredCards();
  expect(others).toEqual([]);
  // The anchors make the pattern match the whole old `ouid`, so a new one that merely contains it
  // still passes.
  expect(card).toHaveProperty('ouid', expect.not.stringMatching(`^${old?.ouid}$`));

  const customerOuid = (await velmora.getCustomer()).ouid;
  const paymentMeanOfferings = (await velmora.getCatalog()).PAYMENT_MEAN ?? [];
  await velmora.removePaymentMean({ customerOuid, paymentMeanOfferings, paymentMean: card, channel: 'APP_IOS' });
  expect(await registeredCards()).toEqual([]);
});

it('has a statement mailed', async () => {
  const sent = velmora.createTransactionHistoryNotificationOrder({
    ...(await orderingFor(AINA)),
    formattedCatalog: await velmora.getCatalog(),
    characteristics: {
      notificationType: 'TRANSACTION_HISTORY',
      historyStartDate: Date.now() - daysToMillis(30),
      historyEndDate: Date.now(),
    },
  });
  // The order has to be answered before the mailbox is read, so this expectation must stay first.
  expect(await codesOf(sent)).toEqual([]);
  expect(await local.control.mails('aina@example.com')).toMatchObject([{ kind: 'statement' }]);
});

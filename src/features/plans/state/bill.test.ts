/*
 * Checks `billOf` against the local platform's own billing. A repeatable generator makes 1000
 * purchases, and each is billed twice, for a tax-exempt customer and for one who pays tax: once by
 * `billOf`, and once by `charge`, which sends the matching order items through the platform's
 * code. The totals, taxes and sums of the rows must agree to the cent. A table of fixed purchases
 * then covers vouchers, fees, rounding and one-time add-ons with known numbers.
 */
import { anOffering, aPrice } from '@test/records';

import { VlmrLibrary } from '@/platform';

import { sumOf } from '../../../../devserver/customer/history';
import { isTaxExempt } from '../../../../devserver/customer/person';
import { offeringNamed, offeringsOnSale } from '../../../../devserver/data/catalogue';
import { priceOf, priceOfAmounts, type Offering } from '../../../../devserver/data/offering';
import { readOrder } from '../../../../devserver/orders/order';
import { billFor } from '../../../../devserver/orders/prices';
import type { Customer } from '../../../../devserver/records';
import { World } from '../../../../devserver/world';
import { billOf, paidAheadOfferings, sumOfPrices, type Bill } from '.';

/** Returns the same numbers between 0 and 1 in every run, so that a failure can be repeated. */
function repeatableRandom(seed = 20_260) {
  return () => {
    // The product stays below 2^53, so it is exact. The seed must not be 0 or a multiple of the
    // modulus, or every following number would be 0.
    seed = (seed * 48_271) % 2_147_483_647;
    return seed / 2_147_483_647;
  };
}

/**
 * All draws share this generator. Adding, removing or reordering one changes the purchases that
 * follow it.
 */
const random = repeatableRandom();
const happens = (chance: number) => random() < chance;
/**
 * The index runs from 0 to the last value, because `random` stays below 1. The fallback covers an
 * empty list.
 */
const oneOf = (...values: number[]) => values[Math.floor(random() * values.length)] ?? 0;

const catalog = VlmrLibrary.formatCatalog(offeringsOnSale);
/**
 * `UPFRONT_PAYMENT` is left out so that it isn't drawn like an ordinary option; `charge` adds the
 * items for paying ahead through `paidAheadOfferings`.
 */
const onSale = (wanted: string) =>
  offeringsOnSale.filter(({ name, category }) => category.name === wanted && name !== 'UPFRONT_PAYMENT');
const [options, topUps] = [onSale('OPTION'), onSale('TOPUP')];
const plan = offeringNamed('PPELVAR');
const eSim = offeringNamed('RZESIM');

function anyPurchase() {
  // Only plans can have a validity, an eSIM or the promotion code. A top-up purchase may turn out
  // empty, which covers a price of 0.
  const isPlan = happens(0.8);
  const days = isPlan ? oneOf(0, 90, 180, 360) : 0;
  return {
    offerings: isPlan ? [plan, ...options.filter(() => happens(0.2))] : topUps.filter(() => happens(0.1)),
    validity: days ? offeringNamed(`UPFRONT_DISCOUNT_${days}DAYS`) : null,
    hasEsim: isPlan && happens(0.5),
    // "SUMMER" is a promotion code that a new line is ordered with. The other code is a voucher.
    code: isPlan && happens(0.1) ? 'SUMMER' : 'HORSE2026',
    off: oneOf(0, 500, 10_000, Math.ceil(random() * 4000)),
  };
}

type Purchase = ReturnType<typeof anyPurchase>;

/** What the local platform charges for the items that the app orders. */
function charge(world: World, customer: Customer, { offerings = [], validity, hasEsim, code, off }: Purchase) {
  const item = (
    { name, ouid, productsOfferingPrices }: { name: string; ouid: string | number; productsOfferingPrices: unknown },
    characteristics = {},
  ) => ({
    action: 'ADD',
    product: { name, productOfferingOuid: ouid, productPrices: productsOfferingPrices, characteristics },
  });
  const orderItems = [
    ...[...offerings, ...paidAheadOfferings(validity, offerings, catalog)].map(offering => item(offering)),
    ...(hasEsim ? [item(eSim)] : []),
    code === 'SUMMER'
      ? item(offeringNamed('BZPROMO'), { DYN_PROMO_CODE: code })
      : item(offeringNamed('PVOUCHER'), { VOUCHER_EXTERNAL_ID: code }),
  ];
  // The voucher's value goes into the field for this customer, and 1 into the other. If the
  // platform read the wrong field, the totals would differ. The customers' vouchers are
  // overwritten on each call, so nothing carries over from the last round.
  const [hers, others] = isTaxExempt(customer)
    ? (['dutyFreeAmount', 'amount'] as const)
    : (['amount', 'dutyFreeAmount'] as const);
  for (const voucher of customer.voucher) Object.assign(voucher, { [hers]: off, [others]: 1 });
  const order = readOrder({ category: 'SIGNUP', orderItems }, 'order');
  return billFor({ world, customer, order, uuid: 'order' }, 'payment');
}

it('adds up row by row, to what the platform charges', () => {
  const world = new World(0);
  world.reset('http://localhost');
  const customers = world.customers.filter(({ email }) => /^(aina|chen)@/.test(email));
  // Makes sure that both kinds of customer were found, in this order. With an empty list the loop
  // below would check nothing.
  expect(customers.map(isTaxExempt)).toEqual([true, false]);
  // The base plan in the local catalogue is free. Give it a price, so that the test covers it.
  jest.replaceProperty(plan.productsOfferingPrices[0], 'price', priceOfAmounts(300, 318));

  for (let round = 0; round < 1000; round++) {
    const purchase = anyPurchase();
    const { offerings = [], validity, hasEsim } = purchase;
    // The promotion code takes off 500 whatever was drawn for the voucher.
    const off = purchase.code === 'SUMMER' ? 500 : purchase.off;
    for (const customer of customers) {
      const priceKey = isTaxExempt(customer) ? 'dutyFreeAmount' : 'taxIncludedAmount';
      const items = offerings.map(VlmrLibrary.formatOneProductOffering);
      // `price` covers all items, while `options` repeats just the plan's options, from which
      // `billOf` picks the one-time ones. For top-ups that list is empty.
      const bill = billOf({
        price: sumOfPrices(items),
        options: items.filter(({ ouid }) => options.some(option => option.ouid === ouid)),
        priceKey,
        validity,
        fee: hasEsim ? priceOf(eSim) : null,
        voucher: off,
      });
      const { amount, charges } = charge(world, customer, purchase);

      // `OZML20GB` is charged once even when several months are paid. `cycles` is 0 for a plan
      // paid month by month, which still counts as one payment.
      const timesPaid = ({ name }: Offering) => (name === 'OZML20GB' ? 1 : bill.cycles || 1);
      const rows = offerings.reduce((sum, offering) => sum + priceOf(offering)[priceKey] * timesPaid(offering), 0);
      expect(rows + bill.fee).toBe(bill.subtotal);
      expect(bill.subtotal - bill.discount - bill.savings).toBe(bill.total);
      expect(Math.min(bill.discount, bill.savings, bill.total)).toBeGreaterThanOrEqual(0);
      expect(bill.total).toBe(amount);
      // A voucher can push the amount below the tax of the single charges, so the expected tax is
      // capped at the amount, as in `billOf`.
      expect(bill.tax).toBe(
        Math.min(
          amount,
          charges.reduce((sum, { tax }) => sum + tax, 0),
        ),
      );
      expect(sumOf(charges)).toBe(amount);
    }
  }
});

/**
 * These terms mean 3 cycles with 10% off.
 */
const ninetyDays = anOffering('BONUS', 'UPFRONT', { characteristics: { DURATION: '90', DISCOUNT: '10' } });
/**
 * The fee counts as 530 even for a customer with duty-free prices, and 30 of it is tax.
 */
const fee = { dutyFreeAmount: 500, taxIncludedAmount: 530 };

// With the voucher of 800, three months and the eSIM make 7500 + 530 = 8030. Each month drops to
// 1700, so the voucher takes off 2400, paying ahead saves 10% of 5100 = 510, and 5120 remains. A
// voucher of 10,000 brings the months to 0 but leaves the fee of 530. In the last case, 500 of the
// 2500 is charged once: 3 × 2000 + 500 = 6500, and the voucher can remove only the 6000.
it.each<[string, Parameters<typeof billOf>[0], Partial<Bill>]>([
  [
    'a voucher that is worth more than all',
    { price: aPrice(2500), priceKey: 'dutyFreeAmount', fee, voucher: 10_000 },
    { subtotal: 3030, discount: 3030, total: 0, tax: 0 },
  ],
  [
    'a voucher on 90 days with an eSIM',
    { price: aPrice(2500), priceKey: 'dutyFreeAmount', fee, voucher: 800, validity: ninetyDays },
    { subtotal: 8030, discount: 2400, savings: 510, total: 5120 },
  ],
  [
    'a voucher worth more than the plan, on 90 days with an eSIM',
    { price: aPrice(2500), priceKey: 'dutyFreeAmount', fee, voucher: 10_000, validity: ninetyDays },
    { discount: 7500, savings: 0, total: 530 },
  ],
  // The order rounds the discount of 796.5 up, and not the total.
  [
    'a discount of half a cent',
    { price: aPrice(2655), priceKey: 'dutyFreeAmount', validity: ninetyDays },
    { total: 7168 },
  ],
  [
    'an add-on that is sold once, on 90 days with a voucher',
    {
      price: aPrice(2500),
      options: [{ price: aPrice(500), isOneTime: true }],
      priceKey: 'dutyFreeAmount',
      voucher: 5000,
      validity: ninetyDays,
    },
    { price: 2000, once: 500, subtotal: 6500, discount: 6000, total: 500 },
  ],
])('with %s', (_, purchase, expected) => {
  // Only the listed fields are compared, so each case names just the amounts it is about.
  expect(billOf(purchase)).toMatchObject(expected);
});

import { listCharge, sumOf, type Charge } from '../customer/history';
import { productsOf } from '../customer/lines';
import { isTaxExempt } from '../customer/person';
import { defaultsOf } from '../data/offering';
import { promotions } from '../data/outcomes';
import { addedItems, itemNamed, Refusal, requireItem, type Item } from './order';
import type { Bill, Case } from './rules';
import { voucherOf } from './vouchers';

/** The app orders these with tax, even for a customer who is exempt. */
const taxedForEveryone = ['RZSIM', 'RZESIM', 'AZSIMDELIVERY'];

export const isPaidAhead = ({ name }: { name: string }) => name.startsWith('UPFRONT_');

const hasOwnAmount = (item: Item) => item.name === 'ACT_WALLET' || item.name === 'AZSIMDELIVERY' || isPaidAhead(item);

const isExempt = ({ customer, order }: Case) =>
  isTaxExempt(customer) || itemNamed(order, 'TAX_EXEMPTION')?.characteristics.TAXEXEMPT_JURISDICTION === 'SST';

const paysNoTax = (given: Case, item: Item) => !taxedForEveryone.includes(item.name) && isExempt(given);

/**
 * Rounds an amount to cents. A plan paid ahead has its amounts as decimal texts, and a delivery fee may have a fraction
 * of a cent.
 */
function centsOf(amount: unknown) {
  const isNumeric = typeof amount === 'number' || (typeof amount === 'string' && /^-?\d+(\.\d+)?$/.test(amount));
  return isNumeric ? Math.round(Number(amount)) : NaN;
}

function wrongPrice(item: Item, expected: number | string) {
  console.warn(
    `PRICE_PB: ${item.name} was sent with ${JSON.stringify(item.price.taxIncludedAmount)}, expected ${expected}`,
  );
  return new Refusal('PRICE_PB');
}

export function chargeOf(given: Case, item: Item): Charge {
  const { name } = item;
  if (name === 'BZPROMO') {
    const off = promotions.get(item.characteristics.DYN_PROMO_CODE?.toUpperCase());
    if (!off) throw new Refusal('PROMO_NOT_AVAILABLE');
    return { name, amount: -off, tax: 0 };
  }
  if (!hasOwnAmount(item)) return listCharge(name, paysNoTax(given, item));

  const dutyFree = centsOf(item.price.dutyFreeAmount);
  const amount = paysNoTax(given, item) ? dutyFree : centsOf(item.price.taxIncludedAmount);
  if (!(amount >= 0 && dutyFree >= 0)) throw wrongPrice(item, 'a number from 0 up');
  return { name, amount, tax: amount - dutyFree };
}

/**
 * Refuses an order whose prices differ from the platform's own, which tests the app's price rules with every purchase.
 */
export function checkPrices(given: Case) {
  for (const item of addedItems(given.order).filter(({ name }) => name !== 'PVOUCHER')) {
    const { amount } = chargeOf(given, item);
    if (!hasOwnAmount(item) && centsOf(item.price.taxIncludedAmount) !== amount) throw wrongPrice(item, amount);
  }
}

/** Free plans, options and top-ups are listed too: the app's history adds up a plan's allowances from the charges. */
const isListed = (item: Item, charge: Charge) =>
  charge.amount !== 0 || ['PLAN', 'OPTION', 'TOPUP'].includes(item.category);

const chargesOf = (given: Case, items: Item[]) =>
  items.flatMap(item => [chargeOf(given, item)].filter(charge => isListed(item, charge)));

/**
 * Returns the discount of a promotion code. A code that came with a SIM order counts when the customer activates the
 * line.
 */
function promotionOf({ customer, line }: Case, items: Item[]) {
  const held = line?.status === 'CREATED' ? productsOf(customer, line) : [];
  const promotion = [...items, ...held].find(({ name }) => name === 'BZPROMO');
  const amount = promotions.get(promotion?.characteristics.DYN_PROMO_CODE?.toUpperCase());
  return amount === undefined ? undefined : { name: 'BZPROMO', amount };
}

const isSoldOnce = ({ offering, category }: Item) =>
  category === 'OPTION' && offering.productsOfferingPrices[0].priceType === 'ONE_TIME';

/**
 * Returns the charges of a plan paid ahead, and `saving`, which says how much less it costs with `off` cents off each
 * month. An option that is sold once is paid for once, without the discount.
 */
function paidAhead(given: Case, items: Item[]) {
  const validity = items.find(({ name }) => name.startsWith('UPFRONT_DISCOUNT'));
  if (!validity) throw new Refusal('ORDER_ITEM_MISSING');
  const payment = requireItem(given.order, 'UPFRONT_PAYMENT');
  const monthly = chargeOf(given, requireItem(given.order, 'UPFRONT_ADJUST_RENEW')).amount;
  const [whole, discount] = [chargeOf(given, payment), chargeOf(given, validity)];

  const { DURATION, DISCOUNT } = defaultsOf(validity.offering);
  const others = items.filter(item => !isPaidAhead(item));
  const isInSum = ({ category }: Item) => ['PLAN', 'OPTION'].includes(category);
  const soldOnce = sumOf(chargesOf(given, others.filter(isSoldOnce)));
  const costWith = (off: number) => {
    const reduced = Math.max(0, monthly - off) * (Number(DURATION) / 30);
    return soldOnce + Math.round(reduced - Math.round((reduced * Number(DISCOUNT)) / 100));
  };
  const cost = whole.amount - discount.amount;
  if (cost !== costWith(0)) throw wrongPrice(payment, costWith(0) + discount.amount);
  return {
    charges: [
      ...chargesOf(given, others.filter(isInSum)).map(charge => ({ ...charge, amount: 0, tax: 0 })),
      ...chargesOf(
        given,
        others.filter(item => !isInSum(item)),
      ),
      whole,
      { name: discount.name, amount: -discount.amount, tax: -discount.tax },
    ],
    saving: (off: number) => cost - costWith(off),
  };
}

/** Makes the bill for these items, less the order's voucher or promotion. */
export function billFor(given: Case, event: string, all = addedItems(given.order)): Bill {
  const items = all.filter(({ name }) => !['PVOUCHER', 'BZPROMO'].includes(name));
  const { charges, saving } = items.some(isPaidAhead)
    ? paidAhead(given, items)
    : { charges: chargesOf(given, items), saving: (off: number) => off };
  const sum = sumOf(charges);
  const voucher = voucherOf(given, sum);
  const reduction = voucher
    ? { name: 'PVOUCHER', amount: isExempt(given) ? voucher.dutyFreeAmount : voucher.amount }
    : promotionOf(given, all);
  if (!reduction) return { event, charges, amount: sum };
  const off = Math.min(sum, saving(reduction.amount));
  return { event, charges: [...charges, { name: reduction.name, amount: -off, tax: 0 }], amount: sum - off };
}

/*
 * Checks vouchers and uses them up. `voucherOf` runs while an order is judged: it finds the
 * voucher by its code, asks `objectionTo` whether it fits, and writes its terms into the item.
 * `useVoucher` runs when the order completes and records the use. `redeemVoucher` joins both for
 * an order that turns a voucher into wallet money.
 */
import { addProduct } from '../customer/lines';
import { priceOfAmounts } from '../data/offering';
import { outcomes } from '../data/outcomes';
import type { Line, Voucher } from '../records';
import { isInForce } from '../time';
import { addedItems, fillIn, Refusal } from './order';
import type { Case, Rules } from './rules';

const voucherItem = ({ order }: Case) => addedItems(order).find(({ name }) => name === 'PVOUCHER');

/**
 * An undefined code matches no voucher that has an id, so `useVoucher` does nothing for an order
 * without a voucher.
 */
const withCode = (vouchers: Voucher[], code: string | undefined) =>
  vouchers.find(({ externalId }) => externalId === code);

/**
 * `MAX_OCCURRENCE_NUMBER` appears only if the voucher has one, since spreading undefined adds no
 * field.
 */
const termsOf = ({ externalId, labelCode, characteristics }: Voucher) => ({
  VOUCHER_EXTERNAL_ID: externalId,
  LABEL: labelCode,
  ...(characteristics?.MAX_OCCURRENCE_NUMBER && { MAX_OCCURRENCE_NUMBER: characteristics.MAX_OCCURRENCE_NUMBER }),
});

/**
 * Returns the code of the first rule that is broken, or undefined if the voucher fits. When
 * several are broken, the order of the tests decides which refusal is given.
 */
function objectionTo(voucher: Voucher, { customer, order, line }: Case, sum: number) {
  const only = voucher.characteristics ?? {};
  // `useVoucher` doesn't mark a voucher that goes onto a line as USED, so the PVOUCHER product has
  // to show that it is taken. Once that product is cancelled, it no longer stands in the way.
  const isOnALine = customer.product.some(
    product =>
      product.name === 'PVOUCHER' &&
      product.productSerialNumber === voucher.externalId &&
      product.status !== 'CANCELLED',
  );
  const offers = only.selectableOffers?.split(',').map(code => code.trim());

  if (!isInForce(voucher)) return 'VOUCHER_EXPIRED';
  if (voucher.status !== 'AVAILABLE') return 'VOUCHER_ALREADY_REDEEMED';
  if (isOnALine) return 'VOUCHER_ALREADY_USED';
  // Without a minimum the limit is 0, which a sum of 0 meets. `redeemVoucher` asks with 0, so it
  // can't redeem a voucher with a minimum of, say, 50.
  if (sum < Number(only.MINIMUM_ORDER_PRICE ?? 0)) return 'VOUCHER_INSUFFICIENT_MIN_CART';
  if (only.SUBSCRIPTION_EXTERNAL_ID && only.SUBSCRIPTION_EXTERNAL_ID !== line?.productSerialNumber)
    return 'VOUCHER_SUB_NOT_ELIGIBLE';
  // One of the listed offers in the order is enough.
  if (offers && !order.items.some(({ name }) => offers.includes(name))) return 'VOUCHER_MISSING_PRODUCT';
  if (only.ORDER_CATEGORY_RESTRICTED && only.ORDER_CATEGORY_RESTRICTED !== order.category) return 'DEPENDENCY_PB';
  // An outcome set for this voucher can refuse it even though it has passed all the rules above.
  return outcomes.voucher.get(voucher.externalId);
}

/**
 * Returns the voucher that an order of this sum brings, if any, and refuses one that can't be used. The item then
 * carries the voucher's terms and, as a positive price, the amount off.
 */
export function voucherOf(given: Case, sum: number): Voucher | undefined {
  const item = voucherItem(given);
  if (!item) return undefined;
  const code = item.characteristics.VOUCHER_EXTERNAL_ID;
  if (!code) throw new Refusal('VOUCHER_MISSING_PARAMETER');
  const voucher = withCode(given.customer.voucher, code);
  if (!voucher) {
    // Tells a voucher that another customer holds from a code that nobody has.
    const isSomebodyElses = given.world.customers.some(other => withCode(other.voucher, code));
    throw new Refusal(isSomebodyElses ? 'VOUCHER_SUBSCRIBER_NOT_FOUND' : 'VOUCHER_BAD_FIELD');
  }
  const objection = objectionTo(voucher, given, sum);
  if (objection) throw new Refusal(objection);

  fillIn(item, termsOf(voucher));
  // Keeps the other fields of the offering's first price and replaces only the amount.
  item.echo.product.productPrices = [
    { ...item.offering.productsOfferingPrices[0], price: priceOfAmounts(voucher.dutyFreeAmount, voucher.amount) },
  ];
  return voucher;
}

/** Returns the customer's voucher that an accepted order brings. */
export const broughtVoucher = (given: Case) =>
  withCode(given.customer.voucher, voucherItem(given)?.characteristics.VOUCHER_EXTERNAL_ID);

export function useVoucher(given: Case, line: Line | undefined) {
  const voucher = broughtVoucher(given);
  if (!voucher) return;
  if (!line) voucher.status = 'USED';
  else
    addProduct(given.customer, line, 'PVOUCHER', {
      start: Date.now(),
      serial: voucher.externalId,
      characteristics: termsOf(voucher),
    });
}

/** An order that only redeems a voucher: its amount goes into the wallet. */
export const redeemVoucher: Rules = given => {
  const voucher = voucherOf(given, 0);
  if (!voucher) throw new Refusal('ORDER_ITEM_MISSING');
  return {
    course: 'atOnce',
    complete() {
      given.customer.accountWallet.amount += voucher.amount;
      // Without this step the same voucher would pass the checks again and its amount could be
      // added twice.
      useVoucher(given, given.line);
      return { activity: 'VOUCHER_OK', parameters: { walletAmount: voucher.amount } };
    },
  };
};

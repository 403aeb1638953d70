/*
 * Decides which vouchers a customer can use for an order and turns a chosen voucher into a product
 * that can be ordered. The checks are independent predicates on the voucher's characteristics, and
 * `isVoucherAvailable` joins them, so a voucher has to pass each one. The voucher product is built
 * from the catalogue's PVOUCHER offering, whose current price is overwritten with what the voucher
 * is worth.
 */
import type { Product, ProductDraft, ProductOffering, Voucher } from '../../records';
import { findAvailable } from '../dates';
import { required } from '../required';
import { getCatalogByProductName } from './catalog';
import { instanciateProduct, type OrderItemRequest, type ProductRequest } from './orders';

/** Describes the order for which the customer wants a voucher. Conditions that aren't given aren't checked. */
export type VoucherUse = Readonly<{
  orderPrice?: number | null;
  orderCategory?: string | null;
  /** The line's `productSerialNumber`. */
  subscriptionExternalId?: string | null;
  offeringNames?: readonly string[] | null;
  /** The voucher products that the customer already has. */
  products?: readonly Pick<Product, 'productSerialNumber'>[] | null;
}>;

type VoucherProductRequest = Omit<ProductRequest, 'offering' | 'resourceOuid' | 'targetProductOuid'> &
  Pick<OrderItemRequest, 'parentProductOuid'> &
  Readonly<{ offerings: readonly ProductOffering[]; voucher: Voucher }>;

/**
 * The comparison is exact, including upper and lower case. A voucher without the restriction fits
 * whatever is given.
 */
const fitsRestriction = (restriction: string | undefined, given: string | null | undefined) =>
  !given || !restriction || restriction === given;

/** Returns null if the catalogue has no voucher offering. */
export function instantiateVoucherProduct(request: VoucherProductRequest): ProductDraft | null {
  // What remains in `owner` is passed on untouched to `instanciateProduct`.
  const { offerings, voucher, parentProductOuid, characteristics, ...owner } = request;
  const offering = getCatalogByProductName('PVOUCHER', offerings);
  if (!offering) return null;

  const prices = offering.productsOfferingPrices;
  // An offering without a price that is valid now is an error, whereas a missing offering only
  // gives null.
  const current = required(findAvailable(prices), 'Current price of PVOUCHER');
  const worth = {
    taxIncludedAmount: voucher.amount ?? 0,
    dutyFreeAmount: voucher.dutyFreeAmount ?? 0,
    percentage: voucher.percentage ?? 0,
  };
  // The current price is found again by identity, so `current` must be an element of this same
  // list. The price is copied and not changed in place, because the offering belongs to the
  // caller's catalogue.
  const productsOfferingPrices = prices.map(price =>
    price === current ? { ...price, price: { ...price.price, ...worth } } : price,
  );
  // The later characteristics win: the voucher's own replace those of the request, and nothing can
  // replace the external id.
  return instanciateProduct({
    ...owner,
    offering: { ...offering, productsOfferingPrices },
    targetProductOuid: parentProductOuid,
    characteristics: { ...characteristics, ...voucher.characteristics, VOUCHER_EXTERNAL_ID: voucher.externalId },
  });
}

export function filterAvailableVouchers(vouchers: readonly Voucher[], use: VoucherUse): Voucher[] {
  return vouchers.filter(voucher => isVoucherAvailable(voucher, use));
}

export function isVoucherAvailable(voucher: Voucher, use: VoucherUse): boolean {
  if (!voucher.characteristics) return true;
  return (
    isVoucherMinimumOrderPriceReached(voucher, use.orderPrice) &&
    isVoucherAvailableForCategory(voucher, use.orderCategory) &&
    isVoucherEligibleForContract(voucher, use.subscriptionExternalId) &&
    isVoucherAvailableForProductOfferingNames(voucher, use.offeringNames) &&
    isVoucherNeverBurned(voucher, use.products)
  );
}

export function isVoucherMinimumOrderPriceReached(voucher: Voucher, orderPrice: VoucherUse['orderPrice']): boolean {
  // A missing minimum becomes NaN, which counts as no minimum. With a minimum of "1000", an order
  // of 999 is refused and one of 1000 passes. An order price of 0 is compared too, since only null
  // and undefined skip the check.
  const minimum = Number(voucher.characteristics?.MINIMUM_ORDER_PRICE);
  return orderPrice == null || Number.isNaN(minimum) || orderPrice >= minimum;
}

export function isVoucherAvailableForCategory(voucher: Voucher, orderCategory: VoucherUse['orderCategory']): boolean {
  return fitsRestriction(voucher.characteristics?.ORDER_CATEGORY_RESTRICTED, orderCategory);
}

export function isVoucherEligibleForContract(
  voucher: Voucher,
  externalId: VoucherUse['subscriptionExternalId'],
): boolean {
  return fitsRestriction(voucher.characteristics?.SUBSCRIPTION_EXTERNAL_ID, externalId);
}

export function isVoucherAvailableForProductOfferingNames(
  voucher: Voucher,
  names: VoucherUse['offeringNames'],
): boolean {
  // The offers are one text separated by commas, and spaces around a name are ignored: "A, B"
  // matches an order that has B. One common name is enough.
  const selectable = voucher.characteristics?.selectableOffers;
  return !names?.length || !selectable || selectable.split(',').some(name => names.includes(name.trim()));
}

export function isVoucherNeverBurned(voucher: Voucher, products: VoucherUse['products']): boolean {
  // A voucher product carries the voucher's external id as its serial number, which is how a used
  // voucher is recognised.
  return !products?.some(product => product.productSerialNumber === voucher.externalId);
}

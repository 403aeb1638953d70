// What differs in this operator's orders: tax exemptions, vouchers, pickup points and mails.

import { platformNow } from '../../clock';
import type {
  DropshipLocation,
  OpaqueRecord,
  OrderDraft,
  OrderOuid,
  ProductOffering,
  TaxExemption,
} from '../../records';
import { filterEntries } from '../collections';
import { getCatalogByProductName } from '../core/catalog';
import { addOfferingToOrder, setFirstPrice } from '../core/drafts';
import type { ExemptionParties } from '../core/exemptions';
import { addProductToOrder, initProductOrder, type OrderingCustomer } from '../core/orders';
import { NOTIFICATION_ACT, SALES_TAX } from '../names';
import { instanciateOrderVoucher } from '../telco/lineItems';
import type { DeliveryAddress, ProductPlace, TaxExemptions, VoucherChoice } from '../telco/orderTypes';
import type { FormattedCatalog } from '../telco/types';
import { findInFormattedCatalog } from './reads';

/**
 * Only the customer is required. buildSingleProductOrder takes both the ouid and the tax
 * exemptions from it, and fills in a billing account or contact that is left out.
 */
export type SingleProductRequest = Readonly<{
  customer: OrderingCustomer;
  billingAccountOuid?: OrderOuid;
  targetProductOuid?: OrderOuid | null;
  notificationContact?: string | null;
}>;

type SingleProductOrder = SingleProductRequest &
  Readonly<{ offerings: readonly ProductOffering[]; productName: string; channel?: string }>;

export type NotificationRequest = Readonly<{
  formattedCatalog: FormattedCatalog;
  customerOuid?: OrderOuid | null;
  billingAccountOuid?: OrderOuid | null;
  characteristics: OpaqueRecord;
}>;

/**
 * Joins with one space: "Shop" and "North" give "Shop North". A missing or blank addition leaves
 * the text as it is, even null, and a missing text gives the addition alone.
 */
const withAddition = (text: string | null | undefined, addition: string | null | undefined) =>
  addition?.trim() ? [text, addition].filter(Boolean).join(' ') : text;

/** Returns all exemptions, also equal ones. A Malaysian who has none gets one without a certificate. */
export function computeTaxExemptionsToInstantiate(
  { customer }: ExemptionParties,
  extraExemptions?: TaxExemptions,
): TaxExemption[] {
  // The customer's own exemptions come first, then the extra ones, in a new array, so neither list
  // is changed.
  const exemptions = [...(customer?.taxExemption ?? []), ...(extraExemptions ?? [])];
  // Dates aren't checked here, so even an exemption that has ended keeps the default below from
  // being made.
  if (exemptions.length > 0 || customer?.nationality !== SALES_TAX.exemptNationality) return exemptions;
  return [{ issuingJurisdiction: SALES_TAX.jurisdiction, startDateTime: platformNow() }];
}

/**
 * If the platform gave the voucher a price when it checked the order, that price counts instead of the voucher's
 * amount. Tax exemptions don't apply.
 */
export function addVoucherToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  { voucher }: VoucherChoice,
): void {
  const product = instanciateOrderVoucher(catalog, place, { voucher });
  // The order is changed only by the last call, so nothing is added to it when either is missing.
  if (!product || !voucher) return;

  // A label is carried only if it has a value. Other characteristics are judged by name alone:
  // "DATA_CREDIT" passes, even with an empty value, while "DATA" is dropped.
  const isCarried = (value: unknown, name: string) => (name === 'LABEL' ? !!value : name.endsWith('_CREDIT'));
  // A carried value replaces one that the product already has under the same name.
  Object.assign(product.characteristics, filterEntries(voucher.characteristics ?? {}, isCarried));

  // Only the first price of the voucher is read. Without one, the product keeps the price it was
  // instantiated with.
  const price = voucher.productPrices?.[0]?.price;
  if (price) {
    const { taxIncludedAmount, dutyFreeAmount } = price;
    // A missing amount becomes 0, so neither is left undefined.
    setFirstPrice(product, { taxIncludedAmount: taxIncludedAmount || 0, dutyFreeAmount: dutyFreeAmount || 0 });
  }
  addProductToOrder(product, order);
}

export function buildDropshipDeliveryCharacteristics(location: DropshipLocation): DeliveryAddress {
  return {
    city: location.CityTown,
    houseNumber: withAddition(location.CompanyName, location.BranchName),
    postCode: location.Postcode,
    latitude: location.Latitude,
    locationCode: location.LocationCode,
    longitude: location.Longitude,
    stateOrProvince: location.State,
    street1: location.AddressLine1,
    street2: withAddition(location.AddressLine2, location.AddressLine3),
  };
}

/** If there is no offering with this name, the order has no items and no category. */
export function buildSingleProductOrder(request: SingleProductOrder): OrderDraft {
  // The defaults replace only undefined: a contact given as null reaches the order as null.
  const { customer, billingAccountOuid = '0', targetProductOuid, notificationContact = 'unused' } = request;
  const { ouid: customerOuid, taxExemption: taxExemptions } = customer;
  const offering = getCatalogByProductName(request.productName, request.offerings);
  const category = offering?.category.name ?? '';
  const order = initProductOrder({ customerOuid, notificationContact, category, description: request.channel });
  if (offering) {
    addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, targetProductOuid, taxExemptions });
  }
  return order;
}

/** Returns null if the offering, the customer or the priority is missing. */
export function createNotificationOrder(
  request: NotificationRequest & Pick<OrderDraft, 'priority'>,
): OrderDraft | null {
  const { customerOuid, billingAccountOuid, characteristics, priority } = request;
  const offering = findInFormattedCatalog(request.formattedCatalog.allActs, NOTIFICATION_ACT);
  // Checked before the order is begun, so no half-filled one is returned. An empty priority counts
  // as missing, while the ouid "0" is a filled string and passes.
  if (!offering || !customerOuid || !priority) return null;

  const order = initProductOrder({ customerOuid, notificationContact: 'unused', category: 'ACT' });
  addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid, characteristics });
  return { ...order, priority };
}

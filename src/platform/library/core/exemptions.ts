// Tax exemptions, and the products that register them with the platform.

import { platformNow } from '../../clock';
import type {
  NewIndividual,
  OpaqueRecord,
  OrderDraft,
  OrderOuid,
  ProductDraft,
  ProductOffering,
  TaxExemption,
} from '../../records';
import { filterEntries } from '../collections';
import { isAvailableForDate } from '../dates';
import { getCatalogByProductName } from './catalog';
import { setProductCharacteristicsByName } from './characteristics';
import type { ItemList } from './drafts';
import { addProductToOrder, initProductOrder, instanciateProduct, requireOffering } from './orders';

/**
 * Turns tax exemptions into products of the TAX_EXEMPTION offering and adds them to orders. The
 * customer's exemptions can first be merged with extra ones and stripped of duplicates. When a
 * product is added, it is compared with the current and the new exemptions through a probe, which
 * decides between "MODIFY" and "ADD". A separate builder makes a whole customer order for one
 * exemption from ready characteristics, without that comparison.
 */
export type ExemptionParties = Readonly<{
  customer?: Readonly<{ taxExemption?: readonly TaxExemption[] | null; nationality?: string | null }> | null;
  individual?: NewIndividual | null;
}>;

/** These are compared with `===`: null differs from undefined, and a number from a string with its digits. */
type ExemptionTerms = Readonly<{ jurisdiction: unknown; certificate: unknown; reason: unknown; endDate?: number }>;

/**
 * What an exemption is compared with, and whether it should be valid at `instant` to count.
 * `endDate` is held apart from the characteristics because the strict comparison needs it as a
 * number or undefined.
 */
type ExemptionProbe = Readonly<{
  productCharacteristics: OpaqueRecord;
  expectedAvailable: boolean;
  instant: number;
  endDate?: number;
}>;

type ExemptionChange = Readonly<{
  currentExemptions?: readonly TaxExemption[] | null;
  newExemptions?: readonly TaxExemption[] | null;
}>;

/**
 * The type of the order is a parameter, so that addTaxExemptionProductToOrder returns what it was
 * given, be it a full order or a bare list of items.
 */
type ExemptionItem<Order> = ExemptionChange & Readonly<{ product: ProductDraft; order: Order }>;

type ExemptionsRequest = ExemptionChange &
  Readonly<{ customerOuid: OrderOuid; offerings: readonly ProductOffering[] | undefined }>;

const EXEMPTION_OFFERING = 'TAX_EXEMPTION';
/**
 * Other names in the `extra` record of instantiateTaxExemptions are ignored.
 */
const EXTRA_CHARACTERISTICS = ['CUST_preaffectation', 'CUST_communication_service_sociaux'];

/** Ignores the dates. */
export function areExemptionsEqual(first?: TaxExemption | null, second?: TaxExemption | null): boolean {
  // Two missing exemptions are equal; a missing one and a present one aren't.
  if (!first || !second) return !first && !second;
  return (
    first.issuingJurisdiction === second.issuingJurisdiction &&
    first.certificateNumber === second.certificateNumber &&
    first.reason === second.reason
  );
}

export function dropEqualExemptions(exemptions: readonly TaxExemption[]): TaxExemption[] {
  // An exemption stays only if no equal one comes before it. This keeps the order, and among equal
  // ones with different dates the earliest in the list wins.
  return exemptions.filter(
    (exemption, position) => exemptions.findIndex(other => areExemptionsEqual(exemption, other)) === position,
  );
}

export function computeTaxExemptionsToInstantiate(
  { customer }: ExemptionParties,
  extraExemptions?: readonly TaxExemption[] | null,
): TaxExemption[] {
  // The customer's exemptions come first, so an extra one with the same jurisdiction, certificate
  // and reason is dropped even if its dates differ.
  return dropEqualExemptions([...(customer?.taxExemption ?? []), ...(extraExemptions ?? [])]);
}

/**
 * Returns a product for each exemption, without adding it to an order. Returns none if the catalogue lacks the
 * offering.
 */
export function instantiateTaxExemptions(
  customerOuid: OrderOuid,
  exemptions: readonly TaxExemption[] | null | undefined,
  offerings: readonly ProductOffering[] | undefined,
  extra: OpaqueRecord = {},
): ProductDraft[] {
  const offering = getCatalogByProductName(EXEMPTION_OFFERING, offerings ?? []);
  if (!offering) return [];

  return (exemptions ?? []).map(exemption => {
    const product = instanciateProduct({ offering, customerOuid, billingAccountOuid: '0', resourceOuid: null });
    // The setter skips names that the offering doesn't declare, and a missing field replaces a
    // default with undefined. Empty extras are filtered out beforehand, so they can't remove a
    // default in this way.
    setProductCharacteristicsByName(product, {
      TAXEXEMPT_JURISDICTION: exemption.issuingJurisdiction,
      TAXEXEMPT_CERTIFICATE: exemption.certificateNumber,
      TAXEXEMPT_REASON: exemption.reason,
      TAXEXEMPT_STARTDATE: exemption.startDateTime,
      TAXEXEMPT_ENDDATE: exemption.endDateTime,
      ...filterEntries(extra, (value, name) => !!value && EXTRA_CHARACTERISTICS.includes(name)),
    });
    return product;
  });
}

export function addTaxExemptionsToOrder(order: ItemList, request: ExemptionsRequest): void {
  const { customerOuid, currentExemptions, newExemptions, offerings } = request;
  // If the catalogue lacks the offering, the list is empty and the order stays as it is.
  for (const product of instantiateTaxExemptions(customerOuid, newExemptions, offerings)) {
    addTaxExemptionProductToOrder({ product, currentExemptions, newExemptions, order });
  }
}

/** Adds the product with "MODIFY" if it replaces an exemption that is valid now, otherwise with "ADD". */
export function addTaxExemptionProductToOrder<Order extends ItemList>({
  product,
  currentExemptions,
  newExemptions,
  order,
}: ExemptionItem<Order>): Order {
  const productCharacteristics = product.characteristics;
  const end = productCharacteristics.TAXEXEMPT_ENDDATE;
  // An absent end date has to stay undefined: Number(undefined) is NaN, which differs from every
  // end date under `!==`.
  const probe = { productCharacteristics, instant: platformNow(), endDate: end ? Number(end) : undefined };
  const differs = (exemptions: readonly TaxExemption[], expectedAvailable: boolean) =>
    hasAnyExemptionDifferentExceptJurisdictionForDate(exemptions, { ...probe, expectedAvailable });

  // Needs a currently valid exemption for the same jurisdiction with another certificate, reason
  // or end date, and no differing new exemption for that jurisdiction that is invalid now. For
  // example, if certificate "A" is valid today and the only new exemption has "B", the first test
  // finds "A". The second finds nothing, because the new exemption matches its own product, so the
  // action is "MODIFY". If either list is missing, it is "ADD".
  const replaces =
    currentExemptions && newExemptions && differs(currentExemptions, true) && !differs(newExemptions, false);
  return addProductToOrder(product, order, replaces ? 'MODIFY' : 'ADD');
}

/**
 * An exemption for another jurisdiction gives false, however much the rest differs. The start date
 * plays no part.
 */
export function isExemptionDifferentExceptJurisdiction(exemption: TaxExemption, terms: ExemptionTerms): boolean {
  return (
    exemption.issuingJurisdiction === terms.jurisdiction &&
    (exemption.certificateNumber !== terms.certificate ||
      exemption.reason !== terms.reason ||
      exemption.endDateTime !== terms.endDate)
  );
}

export function isExemptionDifferentExceptJurisdictionForDate(exemption: TaxExemption, probe: ExemptionProbe): boolean {
  const { productCharacteristics, expectedAvailable, instant, endDate } = probe;
  const isDifferent = isExemptionDifferentExceptJurisdiction(exemption, {
    jurisdiction: productCharacteristics.TAXEXEMPT_JURISDICTION,
    certificate: productCharacteristics.TAXEXEMPT_CERTIFICATE,
    reason: productCharacteristics.TAXEXEMPT_REASON,
    endDate,
  });
  // With `expectedAvailable` true, only exemptions valid at the instant count; with false, only
  // those that aren't.
  return isDifferent && isAvailableForDate(exemption, instant) === expectedAvailable;
}

export function hasAnyExemptionDifferentExceptJurisdictionForDate(
  exemptions: readonly TaxExemption[],
  probe: ExemptionProbe,
): boolean {
  return exemptions.some(exemption => isExemptionDifferentExceptJurisdictionForDate(exemption, probe));
}

/**
 * Expects the characteristics under the platform's names, such as TAXEXEMPT_STARTDATE, not the
 * fields of a TaxExemption.
 */
export function buildTaxExemptionProductOrder(
  customerOuid: OrderOuid,
  offerings: readonly ProductOffering[],
  characteristics: OpaqueRecord,
): OrderDraft {
  const order = initProductOrder({
    customerOuid,
    notificationContact: 'unused',
    category: 'CUSTOMER',
    description: 'AGENT',
  });
  const product = instanciateProduct({
    offering: requireOffering(EXEMPTION_OFFERING, offerings),
    customerOuid,
    billingAccountOuid: 0,
    resourceOuid: null,
    characteristics,
  });
  // Sets the expected completion to the start of the exemption. Without a start date, the order
  // keeps what initProductOrder gave it.
  if (characteristics.TAXEXEMPT_STARTDATE) order.expectedCompletionDate = Number(characteristics.TAXEXEMPT_STARTDATE);
  return addProductToOrder(product, order);
}

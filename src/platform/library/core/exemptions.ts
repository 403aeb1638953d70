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
import { Drafts, type ItemList } from './drafts';

export type ExemptionParties = Readonly<{
  customer?: Readonly<{ taxExemption?: readonly TaxExemption[] | null; nationality?: string | null }> | null;
  individual?: NewIndividual | null;
}>;

/** Compared exactly, kind included: null differs from absent, a number from its digits. */
type ExemptionTerms = Readonly<{ jurisdiction: unknown; certificate: unknown; reason: unknown; endDate?: number }>;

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

type ExemptionItem<Order> = ExemptionChange & Readonly<{ product: ProductDraft; order: Order }>;

type ExemptionsRequest = ExemptionChange &
  Readonly<{ customerOuid: OrderOuid; offerings: readonly ProductOffering[] | undefined }>;

const EXEMPTION_OFFERING = 'TAX_EXEMPTION';
const EXTRA_CHARACTERISTICS = ['CUST_preaffectation', 'CUST_communication_service_sociaux'];

/** Tax exemptions, and the products that register them with the platform. */
export class Exemptions extends Drafts {
  /** Dates are not compared. */
  static areExemptionsEqual(first?: TaxExemption | null, second?: TaxExemption | null): boolean {
    if (!first || !second) return !first && !second;
    return (
      first.issuingJurisdiction === second.issuingJurisdiction &&
      first.certificateNumber === second.certificateNumber &&
      first.reason === second.reason
    );
  }

  static dropEqualExemptions(exemptions: readonly TaxExemption[]): TaxExemption[] {
    return exemptions.filter(
      (exemption, position) => exemptions.findIndex(other => this.areExemptionsEqual(exemption, other)) === position,
    );
  }

  static computeTaxExemptionsToInstantiate(
    { customer }: ExemptionParties,
    extraExemptions?: readonly TaxExemption[] | null,
  ): TaxExemption[] {
    return this.dropEqualExemptions([...(customer?.taxExemption ?? []), ...(extraExemptions ?? [])]);
  }

  /** One product for each exemption, in no order yet; none when the catalogue lacks the offering. */
  static instantiateTaxExemptions(
    customerOuid: OrderOuid,
    exemptions: readonly TaxExemption[] | null | undefined,
    offerings: readonly ProductOffering[] | undefined,
    extra: OpaqueRecord = {},
  ): ProductDraft[] {
    const offering = this.getCatalogByProductName(EXEMPTION_OFFERING, offerings ?? []);
    if (!offering) return [];

    return (exemptions ?? []).map(exemption => {
      const product = this.instanciateProduct({ offering, customerOuid, billingAccountOuid: '0', resourceOuid: null });
      this.setProductCharacteristicsByName(product, {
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

  static addTaxExemptionsToOrder(order: ItemList, request: ExemptionsRequest): void {
    const { customerOuid, currentExemptions, newExemptions, offerings } = request;
    for (const product of this.instantiateTaxExemptions(customerOuid, newExemptions, offerings)) {
      this.addTaxExemptionProductToOrder({ product, currentExemptions, newExemptions, order });
    }
  }

  /** "MODIFY" when the product takes the place of an exemption in force, otherwise "ADD". */
  static addTaxExemptionProductToOrder<Order extends ItemList>({
    product,
    currentExemptions,
    newExemptions,
    order,
  }: ExemptionItem<Order>): Order {
    const productCharacteristics = product.characteristics;
    const end = productCharacteristics.TAXEXEMPT_ENDDATE;
    const probe = { productCharacteristics, instant: Date.now(), endDate: end ? Number(end) : undefined };
    const differs = (exemptions: readonly TaxExemption[], expectedAvailable: boolean) =>
      this.hasAnyExemptionDifferentExceptJurisdictionForDate(exemptions, { ...probe, expectedAvailable });

    const replaces =
      currentExemptions && newExemptions && differs(currentExemptions, true) && !differs(newExemptions, false);
    return this.addProductToOrder(product, order, replaces ? 'MODIFY' : 'ADD');
  }

  static isExemptionDifferentExceptJurisdiction(exemption: TaxExemption, terms: ExemptionTerms): boolean {
    return (
      exemption.issuingJurisdiction === terms.jurisdiction &&
      (exemption.certificateNumber !== terms.certificate ||
        exemption.reason !== terms.reason ||
        exemption.endDateTime !== terms.endDate)
    );
  }

  static isExemptionDifferentExceptJurisdictionForDate(exemption: TaxExemption, probe: ExemptionProbe): boolean {
    const { productCharacteristics, expectedAvailable, instant, endDate } = probe;
    const isDifferent = this.isExemptionDifferentExceptJurisdiction(exemption, {
      jurisdiction: productCharacteristics.TAXEXEMPT_JURISDICTION,
      certificate: productCharacteristics.TAXEXEMPT_CERTIFICATE,
      reason: productCharacteristics.TAXEXEMPT_REASON,
      endDate,
    });
    return isDifferent && isAvailableForDate(exemption, instant) === expectedAvailable;
  }

  static hasAnyExemptionDifferentExceptJurisdictionForDate(
    exemptions: readonly TaxExemption[],
    probe: ExemptionProbe,
  ): boolean {
    return exemptions.some(exemption => this.isExemptionDifferentExceptJurisdictionForDate(exemption, probe));
  }

  static buildTaxExemptionProductOrder(
    customerOuid: OrderOuid,
    offerings: readonly ProductOffering[],
    characteristics: OpaqueRecord,
  ): OrderDraft {
    const order = this.initProductOrder({
      customerOuid,
      notificationContact: 'unused',
      category: 'CUSTOMER',
      description: 'AGENT',
    });
    const product = this.instanciateProduct({
      offering: this.requireOffering(EXEMPTION_OFFERING, offerings),
      customerOuid,
      billingAccountOuid: 0,
      resourceOuid: null,
      characteristics,
    });
    if (characteristics.TAXEXEMPT_STARTDATE) order.expectedCompletionDate = Number(characteristics.TAXEXEMPT_STARTDATE);
    return this.addProductToOrder(product, order);
  }
}

import type { OrderDraft, OrderOuid, OrderVoucher, Ouid, ProductDraft, ProductOffering } from '../../records';
import { required } from '../required';
import { OfferOrders } from './offerOrders';
import type { BonusRequest, PortIn, ProductPlace, TaxExemptions } from './orderTypes';
import type { FormattedCatalog } from './types';

export type SimChoice = Readonly<{ simSerialNumber?: string | null; isEsim?: boolean }>;

export type BonusChoice = Readonly<{
  bonuses?: BonusRequest | null;
  /** The number of the customer's identity card or passport. */
  activationBonusSerial?: string | null;
}>;

export type VoucherChoice = Readonly<{ voucher?: OrderVoucher | null; taxExemptions?: TaxExemptions }>;

type NumberRequest = Readonly<{
  resourceOuid?: Ouid | null;
  serialNumber?: string | null;
  portIn?: PortIn | null;
  taxExemptions?: TaxExemptions;
}>;

type PartialPlace = Partial<ProductPlace> & Readonly<{ targetProductOuid: OrderOuid }>;

/**
 * The single items that come with a line: SIM, number, porting, bonuses, voucher. Each operation takes the order to
 * fill, the catalogue, the place of the product, and what is particular to it.
 */
export class LineItems extends OfferOrders {
  static addSimOrEsimToProductOrder(order: OrderDraft, catalog: FormattedCatalog, place: ProductPlace, sim: SimChoice) {
    const name = sim.isEsim ? this.getESimResourceProductName() : this.getSimResourceProductName();
    const offering = this.requireOffering(name, catalog.RESOURCE);
    this.addOfferingToOrder(order, { ...place, offering }).productSerialNumber = sim.simSerialNumber;
  }

  static addMsisdnToProductOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    { resourceOuid, serialNumber, portIn, taxExemptions }: NumberRequest,
  ): void {
    const offering = required(catalog.allResources.Msisdn, 'Msisdn Product offering');
    const product = this.addOfferingToOrder(order, { ...place, offering, resourceOuid, taxExemptions });
    product.productSerialNumber = serialNumber;
    if (portIn) this.setProductCharacteristicByName(product, 'RESOURCE_SERIAL_NUMBER', portIn.MSISDN);
  }

  static addSimAndMsisdnOrders(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    { msisdnResourceOuid: resourceOuid, ...sim }: SimChoice & Readonly<{ msisdnResourceOuid?: Ouid | null }>,
  ): void {
    this.addSimOrEsimToProductOrder(order, catalog, place, sim);
    if (resourceOuid) this.addMsisdnToProductOrder(order, catalog, place, { resourceOuid });
  }

  static buildPortaInCharacs(msisdn: string): PortIn {
    return { MSISDN: msisdn };
  }

  /** Null when porting isn't on offer. */
  static instanciatePortaInProduct(
    offerings: readonly ProductOffering[],
    place: ProductPlace,
    portIn: PortIn,
  ): ProductDraft | null {
    const offering = offerings.find(({ category }) => category.name === 'PORTABILITY');
    if (!offering) return null;
    const product = this.instanciateProduct({ ...place, offering });
    product.productSerialNumber = portIn.MSISDN;
    this.setProductCharacteristicsByName(product, portIn);
    return product;
  }

  static addPortabilityInToOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    { targetProductOuid, customerOuid = 0, billingAccountOuid = 0 }: PartialPlace,
    portIn: PortIn,
  ): OrderDraft {
    const place = { customerOuid, billingAccountOuid, targetProductOuid };
    const product = this.instanciatePortaInProduct(catalog.allPortabilities, place, portIn);
    return product ? this.addProductToOrder(product, order) : order;
  }

  static addBonusesToProductOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    { bonuses, activationBonusSerial }: BonusChoice,
  ): void {
    this.addBonusGodchildToProductOrder(order, catalog, place, bonuses?.godfatherExternalId);
    if (bonuses?.activationBonus) this.addActivationBonusToProductOrder(order, catalog, place, activationBonusSerial);
  }

  /** Nothing without a referral code. */
  static addBonusGodchildToProductOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    referralCode?: string | null,
  ): void {
    if (!referralCode) return;
    const offering = this.requireOffering('BMGM', catalog.allBonus);
    this.addOfferingToOrder(order, { ...place, offering }).productSerialNumber = referralCode;
  }

  /** Nothing when the bonus isn't on offer. */
  static addActivationBonusToProductOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    serial?: string | null,
  ): void {
    const offering = this.getCatalogByProductName(this.getActivationBonusProductName(), catalog.allBonus);
    if (offering) this.addOfferingToOrder(order, { ...place, offering }).productSerialNumber = serial;
  }

  /** Null without a voucher, and when vouchers aren't on offer. */
  static instanciateOrderVoucher(
    catalog: FormattedCatalog,
    { targetProductOuid: parentProductOuid, ...owner }: ProductPlace,
    { voucher, taxExemptions }: VoucherChoice,
  ): ProductDraft | null {
    if (!voucher) return null;
    const offerings = catalog.allVouchers;
    return this.instantiateVoucherProduct({ ...owner, offerings, voucher, parentProductOuid, taxExemptions });
  }

  static addVoucherToProductOrder(
    order: OrderDraft,
    catalog: FormattedCatalog,
    place: ProductPlace,
    choice: VoucherChoice,
  ): void {
    const product = this.instanciateOrderVoucher(catalog, place, choice);
    if (product) this.addProductToOrder(product, order);
  }
}

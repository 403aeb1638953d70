// The items that an order for a line can have: SIM, number, porting, bonuses and voucher. Each function takes the order
// to fill, the catalogue, the product's place, and the data of its item.

import type { OrderDraft, OrderOuid, Ouid, ProductDraft, ProductOffering } from '../../records';
import { getCatalogByProductName } from '../core/catalog';
import { setProductCharacteristicByName, setProductCharacteristicsByName } from '../core/characteristics';
import { addOfferingToOrder } from '../core/drafts';
import { addProductToOrder, instanciateProduct, requireOffering } from '../core/orders';
import { instantiateVoucherProduct } from '../core/vouchers';
import { required } from '../required';
import type { BonusRequest, PortIn, ProductPlace, TaxExemptions, VoucherChoice } from './orderTypes';
import { getActivationBonusProductName } from './productNames';
import type { ProductNames } from './replaceable';
import type { FormattedCatalog } from './types';

export type SimChoice = Readonly<{ simSerialNumber?: string | null; isEsim?: boolean }>;

export type BonusChoice = Readonly<{
  bonuses?: BonusRequest | null;
  /** The number of the customer's identity card or passport. */
  activationBonusSerial?: string | null;
}>;

type NumberRequest = Readonly<{
  resourceOuid?: Ouid | null;
  serialNumber?: string | null;
  portIn?: PortIn | null;
  taxExemptions?: TaxExemptions;
}>;

type PartialPlace = Partial<ProductPlace> & Readonly<{ targetProductOuid: OrderOuid }>;

export function addSimOrEsimToProductOrder(
  this: ProductNames,
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  sim: SimChoice,
) {
  const name = sim.isEsim ? this.getESimResourceProductName() : this.getSimResourceProductName();
  const offering = requireOffering(name, catalog.RESOURCE);
  addOfferingToOrder(order, { ...place, offering }).productSerialNumber = sim.simSerialNumber;
}

export function addMsisdnToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  { resourceOuid, serialNumber, portIn, taxExemptions }: NumberRequest,
): void {
  const offering = required(catalog.allResources.Msisdn, 'Msisdn Product offering');
  const product = addOfferingToOrder(order, { ...place, offering, resourceOuid, taxExemptions });
  product.productSerialNumber = serialNumber;
  if (portIn) setProductCharacteristicByName(product, 'RESOURCE_SERIAL_NUMBER', portIn.MSISDN);
}

export function addSimAndMsisdnOrders(
  this: ProductNames,
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  { msisdnResourceOuid: resourceOuid, ...sim }: SimChoice & Readonly<{ msisdnResourceOuid?: Ouid | null }>,
): void {
  addSimOrEsimToProductOrder.call(this, order, catalog, place, sim);
  if (resourceOuid) addMsisdnToProductOrder(order, catalog, place, { resourceOuid });
}

export function buildPortaInCharacs(msisdn: string): PortIn {
  return { MSISDN: msisdn };
}

/** Returns null if the catalogue doesn't offer porting. */
export function instanciatePortaInProduct(
  offerings: readonly ProductOffering[],
  place: ProductPlace,
  portIn: PortIn,
): ProductDraft | null {
  const offering = offerings.find(({ category }) => category.name === 'PORTABILITY');
  if (!offering) return null;
  const product = instanciateProduct({ ...place, offering });
  product.productSerialNumber = portIn.MSISDN;
  setProductCharacteristicsByName(product, portIn);
  return product;
}

export function addPortabilityInToOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  { targetProductOuid, customerOuid = 0, billingAccountOuid = 0 }: PartialPlace,
  portIn: PortIn,
): OrderDraft {
  const place = { customerOuid, billingAccountOuid, targetProductOuid };
  const product = instanciatePortaInProduct(catalog.allPortabilities, place, portIn);
  return product ? addProductToOrder(product, order) : order;
}

export function addBonusesToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  { bonuses, activationBonusSerial }: BonusChoice,
): void {
  addBonusGodchildToProductOrder(order, catalog, place, bonuses?.godfatherExternalId);
  if (bonuses?.activationBonus) addActivationBonusToProductOrder(order, catalog, place, activationBonusSerial);
}

/** Adds nothing without a referral code. */
export function addBonusGodchildToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  referralCode?: string | null,
): void {
  if (!referralCode) return;
  const offering = requireOffering('BMGM', catalog.allBonus);
  addOfferingToOrder(order, { ...place, offering }).productSerialNumber = referralCode;
}

/** Adds nothing if the catalogue doesn't have the bonus. */
export function addActivationBonusToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  serial?: string | null,
): void {
  const offering = getCatalogByProductName(getActivationBonusProductName(), catalog.allBonus);
  if (offering) addOfferingToOrder(order, { ...place, offering }).productSerialNumber = serial;
}

/** Returns null without a voucher, or if the catalogue has no voucher offering. */
export function instanciateOrderVoucher(
  catalog: FormattedCatalog,
  { targetProductOuid: parentProductOuid, ...owner }: ProductPlace,
  { voucher, taxExemptions }: VoucherChoice,
): ProductDraft | null {
  if (!voucher) return null;
  const offerings = catalog.allVouchers;
  return instantiateVoucherProduct({ ...owner, offerings, voucher, parentProductOuid, taxExemptions });
}

export function addVoucherToProductOrder(
  order: OrderDraft,
  catalog: FormattedCatalog,
  place: ProductPlace,
  choice: VoucherChoice,
): void {
  const product = instanciateOrderVoucher(catalog, place, choice);
  if (product) addProductToOrder(product, order);
}

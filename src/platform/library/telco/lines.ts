// Combines subscriptions with their numbers and products.

import { daysUntil } from '../../clock';
import type {
  Characteristics,
  CustomerPreference,
  Ouid,
  Product,
  ProductOffering,
  Resource,
  ResourceSpecification,
} from '../../records';
import { findByOuid, groupBy } from '../collections';
import { getCatalogProduct, getCharacteristics, isProductInCatalog } from '../core/catalog';
import { getPeriodicity, getPrice, isProductParent } from '../core/products';
import { isAvailableForDate } from '../dates';
import { addAmounts, NO_AMOUNTS } from '../taxes';
import { formatCatalog, getOptionsFromProducts } from './catalog';
import { readLinePreference } from './linePreference';
import { getPromotionProductName } from './productNames';
import type {
  CatalogOption,
  FormattedOrder,
  FormattedSubscription,
  MsisdnOffer,
  MsisdnSubscription,
  SubscriptionInfo,
  SubscriptionLine,
  SubscriptionPlan,
} from './types';

export type LineRecords = Readonly<{
  offerings: readonly ProductOffering[];
  resourceSpecifications: readonly ResourceSpecification[];
  products: readonly Product[];
  resources: readonly Resource[];
  customerPreference?: CustomerPreference | null;
}>;

export const findLine = (lines: readonly MsisdnSubscription[], msisdn: string): MsisdnSubscription | undefined =>
  lines.find(line => line.msisdn === msisdn);

const technicalCharacteristicsOf = (products: readonly Product[]): Characteristics =>
  Object.fromEntries(
    products
      .flatMap(product => Object.entries(product.characteristics ?? {}))
      .filter(([name]) => name.startsWith('TECH_')),
  );

/** Returns the lines by rank. Lines of the same rank are in the order of the products. */
export function getMsisdnsAndSubscriptions(records: LineRecords): MsisdnSubscription[] {
  const { offerings, resourceSpecifications, products, resources, customerPreference } = records;
  const { allResources, allSubscriptions } = formatCatalog(offerings, resourceSpecifications);

  const numbers = new Map<Ouid, Pick<MsisdnSubscription, 'msisdn' | 'resourceOuid'>>();
  for (const { productOfferingOuid, productRelationships, resourceOuid } of products) {
    if (productOfferingOuid !== allResources.Msisdn?.ouid) continue;
    const msisdn = getMsisdnFromResource(resourceOuid, resources);
    for (const { type, targetProductOuid } of productRelationships ?? []) {
      if (type === 'PARENT') numbers.set(targetProductOuid, { msisdn, resourceOuid });
    }
  }

  return products
    .filter(product => isProductInCatalog(product, allSubscriptions))
    .map(subscription => {
      const number = numbers.get(subscription.ouid);
      const stored = number?.msisdn ? customerPreference?.characteristics?.[number.msisdn] : undefined;
      return { ...number, ...readLinePreference(stored), subscription };
    })
    .sort((first, second) => first.rank - second.rank);
}

export function getMsisdnFromResource(
  resourceOuid: Ouid | null | undefined,
  resources: readonly Resource[],
): string | null {
  return (resourceOuid && findByOuid(resources, resourceOuid)?.resourceSerialNumber) || null;
}

export function getMsisdnOffer(
  offerings: readonly ProductOffering[],
  products: readonly Product[],
  lines: readonly MsisdnSubscription[],
  msisdn: string,
): MsisdnOffer | null {
  const line = findLine(lines, msisdn);
  return line ? getMsisdnOfferFromMsisdnAndSubscription(line, offerings, products) : null;
}

/** Leaves out products whose offering isn't in the catalogue. */
export function getMsisdnOfferFromMsisdnAndSubscription(
  { subscription }: MsisdnSubscription,
  offerings: readonly ProductOffering[],
  products: readonly Product[],
): MsisdnOffer {
  const own = products.filter(
    product => isProductParent(product, subscription) && isProductInCatalog(product, offerings),
  );
  const byCategory = groupBy(own, product => {
    const category = getCatalogProduct(product, offerings)?.category.name ?? '';
    return category === 'VOUCHER' ? 'BONUS' : category;
  });
  return {
    subscription,
    plan: byCategory.PLAN?.at(-1) ?? null,
    portability: byCategory.PORTABILITY?.at(-1) ?? null,
    options: byCategory.OPTION ?? [],
    topUps: byCategory.TOPUP ?? [],
    bonuses: byCategory.BONUS ?? [],
    agents: byCategory.AGENT ?? [],
    products: [subscription, ...own],
    technicalCharacteristics: technicalCharacteristicsOf(own),
  };
}

export function getSubscriptionInfo({ subscription }: MsisdnSubscription): SubscriptionInfo {
  const { dateTimeCreate, ouid, productSerialNumber, status, characteristics } = subscription;
  const renewal = subscription.nextRenewalDate || undefined;
  const mode = characteristics?.MODE;
  return {
    autoRenewalDate: renewal,
    dateTimeCreate,
    daysLeft: renewal ? Math.abs(daysUntil(renewal)) : null,
    mode,
    modeBoolean: mode === 'ON',
    ouid,
    productCharacteristics: characteristics,
    productSerialNumber,
    status,
    terminationDateTime: mode === 'OFF' ? (subscription.endDateTime ?? null) : null,
  };
}

export function getSubscriptionInfoByLine(
  lines: readonly MsisdnSubscription[],
  msisdn: string,
): SubscriptionInfo | null {
  const line = findLine(lines, msisdn);
  return line ? getSubscriptionInfo(line) : null;
}

export function getSubscriptions(
  lines: readonly MsisdnSubscription[],
  offerings: readonly ProductOffering[],
  products: readonly Product[],
  pendingOrders: readonly FormattedOrder[],
): FormattedSubscription[] {
  return lines.map(line => formatSubscription(line, offerings, products, pendingOrders));
}

export function formatSubscription(
  line: MsisdnSubscription,
  offerings: readonly ProductOffering[],
  products: readonly Product[],
  pendingOrders: readonly FormattedOrder[] = [],
): FormattedSubscription {
  const offer = getMsisdnOfferFromMsisdnAndSubscription(line, offerings, products);
  const info = getSubscriptionInfo(line);
  const plan = getPlan(offerings, offer);
  const options = getOptions(offerings, offer);
  const portability = getPortability(offer);
  const orderedNumber = portability ? portability.characteristics.MSISDN : line.msisdn;
  const promotion = offer.products.find(
    product => product.name === getPromotionProductName() && isAvailableForDate(product),
  );

  return {
    agreementSpecificationOuids: products
      .flatMap(product => product.agreements ?? [])
      .map(agreement => agreement.agreementSpecificationOuid),
    billingAccountOuid: line.subscription.billingAccountOuid,
    dateTimeCreate: info.dateTimeCreate,
    daysLeft: info.daysLeft,
    godfatherExternalId: offer.products.find(({ name }) => name === 'BMGM')?.productSerialNumber ?? null,
    id: info.ouid,
    ouid: info.ouid,
    line: formatPhoneLine(line),
    nextRenewalDate: info.autoRenewalDate,
    options,
    orderState: orderedNumber ? pendingOrders.find(order => order.msisdn === orderedNumber)?.state : undefined,
    plan,
    portability,
    price: options
      .filter(({ isOneTime }) => !isOneTime)
      .reduce((sum, option) => addAmounts(sum, option.price), plan?.price ?? NO_AMOUNTS),
    products: offer.products,
    promo: promotion ? formatInstanciatedPromo(promotion) : null,
    renewalStatus: info.mode,
    status: info.status,
    subscriptionProductSerialNumber: info.productSerialNumber,
    suspensionReason: info.productCharacteristics?.SUSPENSION_REASON,
    technicalCharacteristics: offer.technicalCharacteristics,
    terminationDateTime: info.terminationDateTime,
  };
}

export function formatPhoneLine({ alias, msisdn, rank, resourceOuid }: MsisdnSubscription): SubscriptionLine {
  return { alias, number: msisdn, rank, resourceOuid };
}

export function getPhoneLines(lines: readonly MsisdnSubscription[]): SubscriptionLine[] {
  return lines.filter(line => line.msisdn).map(line => formatPhoneLine(line));
}

export function getPlan(offerings: readonly ProductOffering[], { plan }: MsisdnOffer): SubscriptionPlan | null {
  if (!plan) return null;
  const offering = getCatalogProduct(plan, offerings);
  return {
    characteristics: offering ? getCharacteristics(offering) : {},
    periodicity: getPeriodicity(plan),
    price: getPrice(plan),
  };
}

export function getOptions(offerings: readonly ProductOffering[], offer: MsisdnOffer): CatalogOption[] {
  return getOptionsFromProducts(offerings, offer.options);
}

export function getPortability({ portability }: MsisdnOffer): FormattedSubscription['portability'] {
  return portability && { characteristics: portability.characteristics ?? {} };
}

export function formatInstanciatedPromo(promotion: Product): Readonly<{ code?: string }> {
  return { code: promotion.characteristics?.DYN_PROMO_CODE };
}

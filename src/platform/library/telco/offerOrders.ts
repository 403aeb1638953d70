// Orders for a new line: the subscription, the products that belong to it, and the SIM's delivery.

import { platformNow } from '../../clock';
import type {
  AgreementSpecification,
  DeliveryPartnerQuote,
  OpaqueRecord,
  OrderableOffering,
  OrderDraft,
  ProductDraft,
} from '../../records';
import { setProductCharacteristicsByName } from '../core/characteristics';
import { instanciateAgreements } from '../core/contracts';
import { addOfferingToOrder, holdIf, setFirstPrice } from '../core/drafts';
import { initProductOrder, type OrderHead } from '../core/orders';
import type { DeliveryAddress, DeliveryDetails, ProductOwner, TaxExemptions } from './orderTypes';

export type OfferRequest = ProductOwner &
  Readonly<{
    offerings?: readonly OrderableOffering[] | null;
    taxExemptions?: TaxExemptions;
    deliveryCharacteristics?: DeliveryDetails | null;
    agreementSpecifications?: readonly AgreementSpecification[] | null;
  }>;

export type OfferOrderRequest = OfferRequest &
  Pick<OrderHead, 'category' | 'description' | 'characteristics' | 'notificationContact'> &
  Readonly<{ held?: boolean }>;

type DeliveryChoice = Readonly<{
  address: DeliveryAddress;
  contact?: Readonly<{ phoneNumber?: string | null; name?: string | null }> | null;
  deliveryPartner?: DeliveryPartnerQuote | null;
  extraFields?: (DeliveryAddress & OpaqueRecord) | null;
}>;

const CENTS_PER_UNIT = 100;

export const isSubscription = (offering: OrderableOffering): boolean => offering.category.name === 'SUBSCRIPTION';

/** Only builds an order. The function of the same name in `platform/api` sends one. */
export function createProductOrder(request: OfferOrderRequest): OrderDraft {
  const { customerOuid, category, description, characteristics, notificationContact } = request;
  const order = initProductOrder({ customerOuid, category, description, characteristics, notificationContact });
  addOfferToProductOrder(order, request);
  order.expectedCompletionDate = platformNow();
  return holdIf(request.held, order);
}

/** The subscription has no ouid yet, so the other products name its offering as their parent. */
export function addOfferToProductOrder(order: OrderDraft, request: OfferRequest): OrderDraft {
  const { customerOuid, billingAccountOuid, taxExemptions } = request;
  const offerings = request.offerings ?? [];
  const subscription = offerings.find(isSubscription);
  const agreements = instanciateAgreements(request.agreementSpecifications ?? [], offerings);

  for (const offering of offerings) {
    const isParent = offering === subscription;
    const place = { customerOuid, billingAccountOuid, targetProductOuid: isParent ? null : subscription?.ouid };
    const product = addOfferingToOrder(order, { ...place, offering, taxExemptions });
    if (isParent) product.agreements = agreements;
    setDeliveryCharacteristics(product, request.deliveryCharacteristics);
  }
  return order;
}

export function buildDeliveryCharacteristics(choice: DeliveryChoice): DeliveryDetails {
  const { address, contact, deliveryPartner, extraFields } = choice;
  const recipient = { contactNumber: contact?.phoneNumber || '', deliveryName: contact?.name || '' };
  return { ...address, ...extraFields, ...recipient, deliveryPartner };
}

/** Changes only the product for a SIM's delivery. */
export function setDeliveryCharacteristics(product: ProductDraft, details: DeliveryDetails | null | undefined): void {
  if (!details || !product.name.endsWith('SIMDELIVERY')) return;

  const quote = details.deliveryPartner;
  setProductCharacteristicsByName(product, {
    DELIVERY_HOUSE_NUMBER: details.houseNumber ?? '',
    DELIVERY_STREET1: details.street1,
    DELIVERY_STREET2: details.street2,
    DELIVERY_POSTCODE: details.postCode,
    DELIVERY_CITY: details.city,
    DELIVERY_REGION: details.stateOrProvince ?? '',
    DELIVERY_NAME: details.deliveryName,
    DELIVERY_CONTACT_NUMBER: details.contactNumber ?? '',
    DELIVERY_INSTRUCTION: details.deliveryInstruction ?? '',
    DELIVERY_PARTNER: quote?.DeliveryPartner ?? '',
    DELIVERY_LATITUDE: details.latitude ?? '',
    DELIVERY_LONGITUDE: details.longitude ?? '',
    DELIVERY_DROPSHIP_LOCATION: details.locationCode ?? '',
    DELIVERY_TYPE: quote?.DeliveryType || product.characteristics.DELIVERY_TYPE,
    DELIVERY_TYPE_CODE: quote?.DeliveryTypeCode || product.characteristics.DELIVERY_TYPE_CODE,
  });
  if (!quote) return;

  // Not rounded: the platform accepts small floating-point errors in these amounts.
  const { Price = 0, TaxAmount = 0, TaxRate } = quote;
  setFirstPrice(product, {
    taxIncludedAmount: (TaxAmount + Price) * CENTS_PER_UNIT,
    dutyFreeAmount: Price * CENTS_PER_UNIT,
    taxRate: TaxRate,
  });
}

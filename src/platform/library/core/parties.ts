// Order items for people, their contacts and their documents. Each is a product with the record's fields as
// characteristics.

import { platformNow } from '../../clock';
import type {
  ContactMedium,
  Identification,
  Individual,
  Medium,
  OpaqueRecord,
  OrderAction,
  OrderDraft,
  OrderNote,
  OrderOuid,
  Ouid,
  ProductOffering,
} from '../../records';
import { isAvailableForDate } from '../dates';
import { required } from '../required';
import { setProductCharacteristicsByName } from './characteristics';
import { addOfferingToOrder, fillProductCharacteristics, type ItemList } from './drafts';
import {
  addNotesToProductOrder,
  addProductToOrder,
  initProductOrder,
  instanciateProduct,
  requireOffering,
  type OrderHead,
  type ProductRequest,
} from './orders';

/** The offerings of the category "PARTY" by name. */
export type PartyOfferings = Readonly<Partial<Record<string, ProductOffering>>>;

export type Party = OpaqueRecord & Pick<Individual, 'contactMediums' | 'identifications'>;

type Owner = Pick<ProductRequest, 'customerOuid' | 'taxExemptions'>;

type PartyRequest = Owner &
  Readonly<{
    party: Party;
    partyType: string;
    offerings: readonly ProductOffering[];
    notes?: readonly OrderNote[] | null;
  }>;

type ContactMediumsRequest = Owner &
  Readonly<{ contactMediums: readonly ContactMedium[]; partyOfferings: PartyOfferings; instant?: number }>;

type IdentificationsRequest = Owner &
  Readonly<{ identifications: readonly Identification[]; offering: ProductOffering }>;

type CustomerRelatedPartyRequest = Readonly<{
  action?: OrderAction;
  party: Party;
  partyOuid?: Ouid;
  relatedPartyRefOuid?: Ouid;
  role?: string;
  type?: string;
  startDateTime?: number;
  endDateTime?: number;
  notes?: readonly OrderNote[] | null;
}>;

type RelatedPartyItems = Partial<Owner> &
  Readonly<{
    offerings: readonly ProductOffering[];
    request: CustomerRelatedPartyRequest;
    parentProductOuid?: OrderOuid | null;
    index?: number;
  }>;

type RelatedPartyOrderRequest = Owner &
  Pick<OrderHead, 'description' | 'notificationContact'> &
  Readonly<{
    subscriptionOuid?: Ouid;
    customerRelatedPartyOrderItemsRequests: readonly CustomerRelatedPartyRequest[];
    productOfferings: readonly ProductOffering[];
  }>;

type PersonalDetails = Pick<Individual, 'gender' | 'birthdate' | 'title'> &
  Readonly<{
    givenName: string;
    familyName: string;
    emailAddress?: string;
    billingAddress: Medium;
    deliveryAddress: Medium;
    homeNumber?: string;
    mobileNumber?: string;
  }>;

/** Reads a nested field: the path "medium.city" gives the city of the record's medium. */
function valueAtPath(record: unknown, path: string): unknown {
  const step = (value: unknown, field: string): unknown =>
    typeof value === 'object' && value !== null ? Reflect.get(value, field) : undefined;
  return path.split('.').reduce(step, record);
}

/** Turns the fields of a nested record into flat characteristics: `name` becomes `prefix.name`. */
export const withPrefix = (prefix: string, record: OpaqueRecord | null | undefined): OpaqueRecord =>
  Object.fromEntries(Object.entries(record ?? {}).map(([name, value]) => [`${prefix}.${name}`, value]));

function postalMedium({ city, country, postCode, supplement1, supplement2, street1, street2 }: Medium): Medium {
  return { city, country, postCode, supplement1, supplement2, street1, street2, type: 'ADDRESS' };
}

export function initContactMedium(type: string, medium: Medium): ContactMedium {
  return { medium, prefered: true, startDateTime: platformNow(), type };
}

export function initIndividual(details: PersonalDetails): Individual {
  const { givenName, familyName, gender, birthdate, title, emailAddress } = details;
  return {
    birthdate,
    contactMediums: [
      initContactMedium('BILLING_ADDRESS', postalMedium(details.billingAddress)),
      initContactMedium('DELIVERY_ADDRESS', postalMedium(details.deliveryAddress)),
      initContactMedium('EMAIL', { emailAddress, type: 'EMAIL' }),
      initContactMedium('MOBILE_CONTACT_NUMBER', { number: details.mobileNumber, type: 'NUMBER' }),
      initContactMedium('HOME_CONTACT_NUMBER', { number: details.homeNumber, type: 'NUMBER' }),
    ],
    familyName,
    fullName: `${givenName} ${familyName}`,
    gender,
    givenName,
    status: 'VALIDATED',
    title,
  };
}

/** Copies the fields that describe the document, without those that the platform adds. */
export function initIndividualIdentification(document: Identification): Identification {
  const { contentBase64, contentMediaType, identificationId, identificationType } = document;
  const { issuingAuthority, issuingDate } = document;
  return { contentBase64, contentMediaType, identificationId, identificationType, issuingAuthority, issuingDate };
}

/** If two offerings have the same name, the later one counts. */
export function getPartyOfferings(offerings: readonly ProductOffering[]): PartyOfferings {
  return Object.fromEntries(
    offerings.filter(({ category }) => category.name === 'PARTY').map(offering => [offering.name, offering]),
  );
}

export function buildPartyOrder(
  request: PartyRequest & Pick<OrderHead, 'description' | 'notificationContact'>,
): OrderDraft {
  const { customerOuid, partyType: category, description } = request;
  const notificationContact = request.notificationContact || 'unused';
  const order = initProductOrder({ customerOuid, notificationContact, category, description });
  return addPartyOrderItems(order, request);
}

export function addPartyOrderItems(order: OrderDraft, request: PartyRequest): OrderDraft {
  const { customerOuid, party, notes } = request;
  const contactMediums = party.contactMediums ?? [];
  const identifications = party.identifications ?? [];
  const partyOfferings = getPartyOfferings(request.offerings);
  const offering = partyOfferings.IDENTIFICATION;

  addPartyProductToOrder(order, { ...request, partyOfferings });
  addContactMediumsToOrder(order, { customerOuid, contactMediums, partyOfferings, instant: order.orderDate });
  if (offering) addIdentificationsToOrder(order, { customerOuid, identifications, offering });
  return notes?.length ? addNotesToProductOrder(notes, order) : order;
}

/** Adds a product with the party's own fields. Here a name with a dot is the name of a field, not a path. */
export function addPartyProductToOrder(
  order: ItemList,
  request: Omit<PartyRequest, 'offerings'> & Readonly<{ partyOfferings: PartyOfferings }>,
): void {
  const { customerOuid, taxExemptions, party, partyType, partyOfferings } = request;
  const offering = required(partyOfferings[partyType], `${partyType} Product offering`);
  const product = addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid: 0, taxExemptions });
  fillProductCharacteristics(product, name => party[name]);
}

/** Leaves out contacts that aren't valid at the instant, or have no offering. */
export function addContactMediumsToOrder<Order extends ItemList>(order: Order, request: ContactMediumsRequest): Order {
  const { contactMediums, partyOfferings, instant = platformNow(), ...owner } = request;
  for (const contact of contactMediums) {
    const offering = partyOfferings[`CONTACT_${contact.medium?.type}`];
    if (!offering || !isAvailableForDate(contact, instant)) continue;
    const product = addOfferingToOrder(order, { ...owner, offering, billingAccountOuid: 0 });
    fillProductCharacteristics(product, name => valueAtPath(contact, name));
  }
  return order;
}

export function addIdentificationsToOrder<Order extends ItemList>(
  order: Order,
  request: IdentificationsRequest,
): Order {
  const { identifications, ...productRequest } = request;
  for (const { characteristics, ...fields } of identifications) {
    const product = addOfferingToOrder(order, { ...productRequest, billingAccountOuid: 0 });
    setProductCharacteristicsByName(product, { ...fields, ...withPrefix('characteristics', characteristics) });
  }
  return order;
}

export function buildCustomerRelatedPartyProductOrder(orderRequest: RelatedPartyOrderRequest): OrderDraft {
  const { customerOuid, description, notificationContact = 'unset', taxExemptions } = orderRequest;
  const { productOfferings: offerings, subscriptionOuid: parentProductOuid } = orderRequest;
  const category = 'CUSTOMER_RELATED_PARTY';
  const order = initProductOrder({ customerOuid, notificationContact, category, description });
  const shared = { offerings, parentProductOuid, customerOuid, taxExemptions };
  orderRequest.customerRelatedPartyOrderItemsRequests.forEach((request, index) => {
    addCustomerRelatedPartyOrderItems(order, { ...shared, request, index });
  });
  return order;
}

/** `index` tells the platform to which of the order's new parties the link refers. */
export function addCustomerRelatedPartyOrderItems(order: OrderDraft, items: RelatedPartyItems): OrderDraft {
  const { offerings, request, parentProductOuid, customerOuid = '0', taxExemptions, index } = items;
  const { action = 'ADD', role = 'CO_OWNER', type = 'INDIVIDUAL', partyOuid, notes } = request;
  const { startDateTime = platformNow(), endDateTime = platformNow(), relatedPartyRefOuid: ouid } = request;
  const isNew = action === 'ADD';
  const partyOrderIndex = isNew && index !== undefined ? String(index) : null;

  if (isNew) {
    const party = { ...request.party, ...(partyOrderIndex && withPrefix('characteristics', { partyOrderIndex })) };
    addPartyOrderItems(order, { customerOuid, party, partyType: type, offerings, taxExemptions, notes });
  }
  const link = instanciateProduct({
    offering: requireOffering('PRODUCT_RELATED_PARTY', offerings),
    customerOuid,
    billingAccountOuid: 0,
    targetProductOuid: parentProductOuid,
    taxExemptions,
    characteristics: { role, startDateTime, type, ouid, partyOrderIndex, partyOuid, ...(!isNew && { endDateTime }) },
  });
  return addProductToOrder(link, order, action);
}

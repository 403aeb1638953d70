// The customer's personal data: a placeholder at first, then her own data, and her later changes.

import { platformNow } from '../../clock';
import type {
  AddressRecord,
  ContactMedium,
  Identification,
  Individual,
  Medium,
  NewIndividual,
  OpaqueRecord,
  OrderDraft,
  OrderOuid,
  Ouid,
  ProductDraft,
  ProductOffering,
} from '../../records';
import { getCatalogByProductName } from '../core/catalog';
import { addressOf, extractContactMedium } from '../core/contacts';
import { addOfferingToOrder } from '../core/drafts';
import { instanciateProduct, requireOffering, type OrderHead } from '../core/orders';
import { initContactMedium, initIndividualIdentification, withPrefix } from '../core/parties';
import { NO_OWNER } from '../names';
import { createProductOrder } from './offerOrders';
import type { CustomerIdentity, IndividualEdits } from './orderTypes';
import { initNotifyingOrder } from './purchases';
import type { FormattedCatalog } from './types';

type RegistrationRequest = Pick<OrderHead, 'notificationContact' | 'description' | 'characteristics'> &
  Readonly<{ credentials: OpaqueRecord }>;

export type ContactMediumsUpdate = Pick<OrderHead, 'customerOuid' | 'category'> &
  Readonly<{ contactMediums: readonly ContactMedium[] }>;

type ResourceFields = Readonly<{
  name: string;
  resourceSpecificationOuid: Ouid;
  type: string;
  customerOuid: OrderOuid;
}>;

const UNKNOWN = 'TO_BE_DEFINED';

/**
 * The platform requires a given name, but identity documents have only one full name. The app sends that as the family
 * name, and this as the given name.
 */
const BLANK_NAME = ' ';

const addressMedium = (address: AddressRecord): Medium => ({ ...addressOf(address), type: 'ADDRESS' });

export function initIndividual(customer: CustomerIdentity, identifications?: readonly Identification[]): NewIndividual {
  const { birthdate, fullName, gender, nationality } = customer;
  const contact = (type: string, address: AddressRecord | null | undefined) => {
    const ouid = extractContactMedium(customer.individual?.contactMediums, type)?.ouid;
    return address ? [{ ...initContactMedium(type, addressMedium(address)), ouid }] : [];
  };
  return {
    birthdate,
    characteristics: { NRIC_EDITED: String(!!customer.hasEditedNRIC) },
    contactMediums: [
      ...contact('BILLING_ADDRESS', customer.billingAddress),
      ...contact('ID_ADDRESS', customer.idAddress),
    ],
    familyName: fullName,
    fullName,
    gender,
    givenName: BLANK_NAME,
    nationality,
    status: 'VALIDATED',
    identifications,
  };
}

export function createIndividualFromCustomer(
  customer: CustomerIdentity,
  identifications?: readonly Identification[] | null,
): NewIndividual {
  const documents = (identifications ?? []).map(document => initIndividualIdentification(document));
  return initIndividual(customer, documents);
}

export function initAnonymousIndividual(): NewIndividual {
  const placeholder = initIndividual({ birthdate: platformNow(), fullName: UNKNOWN, gender: 'MALE' });
  return { ...placeholder, status: 'INITIALIZED' };
}

export function initAnonymousIndividualProduct(
  catalog: FormattedCatalog,
  individual?: NewIndividual | null,
): ProductDraft {
  return instanciateProduct({
    offering: requireOffering('INDIVIDUAL', catalog.allParties),
    ...NO_OWNER,
    characteristics: {
      familyName: individual?.familyName ?? UNKNOWN,
      givenName: individual?.givenName ?? UNKNOWN,
      fullName: generateFullNameFromIndividual(individual) ?? UNKNOWN,
      gender: 'MALE',
      birthdate: platformNow(),
      nationality: individual?.nationality ?? UNKNOWN,
      status: 'INITIALIZED',
    },
  });
}

/** Returns null if there is no name, or only a middle name. */
export function generateFullNameFromIndividual(individual?: NewIndividual | null): string | null {
  const { fullName, givenName, middleName, familyName } = individual ?? {};
  if (fullName) return fullName;
  return givenName || familyName ? [givenName, middleName, familyName].filter(Boolean).join(' ') : null;
}

export function generateRegistrationOrder(catalog: FormattedCatalog, request: RegistrationRequest): OrderDraft {
  const { credentials, notificationContact = 'unused', ...head } = request;
  const order = createProductOrder({ ...head, ...NO_OWNER, category: 'REGISTRATION', notificationContact });
  const offering = requireOffering('LOGIN', catalog.LOGIN);
  addOfferingToOrder(order, { ...NO_OWNER, offering, resourceOuid: 0, characteristics: credentials });
  return order;
}

/** Returns a changed copy. */
export function updateIndividual(individual: Individual, edits: IndividualEdits): Individual {
  const { birthdate, familyName, givenName, billingAddress } = edits;
  const contacts = individual.contactMediums ?? [];
  return {
    ...individual,
    birthdate: birthdate == null ? undefined : Number(birthdate),
    familyName,
    fullName: familyName,
    givenName,
    contactMediums: updateMedium(contacts, 'BILLING_ADDRESS', addressMedium(billingAddress)),
  };
}

/**
 * Returns the list with the current contact of this type changed, or with a new one if there is none. An empty medium
 * changes nothing.
 */
export function updateMedium(
  contactMediums: readonly ContactMedium[],
  type: string,
  medium: Medium,
): readonly ContactMedium[] {
  const isEmpty = Object.entries(medium).every(([field, value]) => field === 'type' || !value);
  if (isEmpty) return contactMediums;

  const current = extractContactMedium(contactMediums, type);
  if (!current) return [...contactMediums, initContactMedium(type, medium)];
  return contactMediums.map(contact =>
    contact === current ? { ...contact, medium: { ...contact.medium, ...medium } } : contact,
  );
}

export function buildUpdateContactMediumsOrder(
  request: ContactMediumsUpdate & Pick<OrderHead, 'description'> & Readonly<{ offerings: readonly ProductOffering[] }>,
): OrderDraft {
  const { customerOuid, category, offerings } = request;
  const order = initNotifyingOrder(category, request);
  for (const { ouid, prefered, type, medium } of request.contactMediums) {
    const offering = getCatalogByProductName(`CONTACT_${medium?.type}`, offerings);
    const characteristics = { ouid, prefered, type, ...withPrefix('medium', medium) };
    if (offering) addOfferingToOrder(order, { offering, customerOuid, billingAccountOuid: 0, characteristics });
  }
  return order;
}

export function initCustomer({ name, partyOuid }: Readonly<{ name: string; partyOuid: Ouid }>) {
  const partyRef = { partyOuid, role: 'CUSTOMER', type: 'INDIVIDUAL' };
  const startDateTime = platformNow();
  const wallet = { characteristics: { amount: 0 }, name: `${name}-wallet`, partyRef, startDateTime, type: 'WALLET' };
  return { name, partyRef, paymentMeans: [wallet], startDateTime };
}

export function initBillingAccount(customerOuid: OrderOuid) {
  return {
    billFormat: 'DEFAULT',
    billingCycleSpecification: { frequency: 'MONTH', name: 'BillDate' },
    billPresentationMedia: 'EMAIL',
    currencyCode: 'EUR',
    customerOuid,
    name: 'BILLINGACCOUNT',
    ratingType: 'PREPAID',
    startDateTime: platformNow(),
    state: 'INITIALIZED',
  };
}

export function initResource({ name, resourceSpecificationOuid, type, customerOuid }: ResourceFields) {
  return {
    customerRef: { customerOuid },
    name,
    resourceSerialNumber: name,
    resourceSpecificationOuid,
    startDateTime: platformNow(),
    status: 'CREATED',
    type,
  };
}

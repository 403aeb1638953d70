// Reads addresses, e-mail and numbers out of an individual.

import type { AddressRecord, ContactMedium, Individual, Medium } from '../../records';
import { isAvailableForDate } from '../dates';
import type { IndividualSummary } from './types';

/**
 * Picks the contact of a given type from an individual's list, and reads single fields or a whole
 * address from its medium. The field readers and the address functions search through
 * extractMedium, where the first fitting entry wins. extractIndividual gathers the results into a
 * flat summary, in which the optional instant affects only the two addresses.
 */
type ContactMediums = readonly ContactMedium[] | null | undefined;

/** Returns the address fields of a medium, or an empty record if there is no medium. */
export function addressOf(medium: Medium | null | undefined): AddressRecord {
  if (!medium) return {};
  // Copies just these six fields, so that others, such as an e-mail address or a number, don't end
  // up in the address record.
  const { city, country, postCode, stateOrProvince, street1, street2 } = medium;
  return { city, country, postCode, stateOrProvince, street1, street2 };
}

/** Without an instant, the dates of a contact are ignored. */
export function extractMedium(contactMediums: ContactMediums, type: string, instant?: number): Medium | null {
  // The test is against undefined, so an instant of 0 still has the dates checked.
  const fits = (contact: ContactMedium) =>
    contact.type === type && (instant === undefined || isAvailableForDate(contact, instant));
  return contactMediums?.find(fits)?.medium ?? null;
}

export function extractContactMedium(contactMediums: ContactMediums, type: string): ContactMedium | undefined {
  // Unlike extractMedium, this checks the dates although the caller gives no instant, and it
  // returns the contact itself instead of its medium.
  return contactMediums?.find(contact => contact.type === type && isAvailableForDate(contact));
}

export function getContactMeanByType(individual: Individual, type: string, field: keyof Medium): string | null {
  // No instant is passed on, so the first contact of the type counts, whatever its dates are.
  return extractMedium(individual.contactMediums, type)?.[field] ?? null;
}

export function getContactEmail(individual: Individual): string | null {
  return getContactMeanByType(individual, 'EMAIL', 'emailAddress');
}

export function getContactNumber(individual: Individual): string | null {
  return getContactMeanByType(individual, 'HOME_CONTACT_NUMBER', 'number');
}

export function getBillingAddress(individual: Individual, instant?: number): AddressRecord {
  // A missing billing address becomes an empty record here, whereas extractIndividual reports it
  // as null.
  return addressOf(extractMedium(individual.contactMediums, 'BILLING_ADDRESS', instant));
}

export function getFullName(individual: Individual): Individual['fullName'] {
  return individual.fullName;
}

export function extractIndividual(individual: Individual, instant?: number): IndividualSummary {
  return {
    billingAddress: extractMedium(individual.contactMediums, 'BILLING_ADDRESS', instant),
    birthDate: individual.birthdate,
    deliveryAddress: extractMedium(individual.contactMediums, 'DELIVERY_ADDRESS', instant),
    emailAddress: getContactEmail(individual),
    firstName: individual.givenName,
    fullName: getFullName(individual),
    gender: individual.gender,
    homeNumber: getContactNumber(individual),
    lastName: individual.familyName,
    mobileNumber: getContactMeanByType(individual, 'MOBILE_CONTACT_NUMBER', 'number'),
    title: individual.title,
  };
}

import type { AddressRecord, ContactMedium, Individual, Medium } from '../../records';
import { isAvailableForDate } from '../dates';
import { Contracts } from './contracts';
import type { IndividualSummary } from './types';

type ContactMediums = readonly ContactMedium[] | null | undefined;

/** The address fields of a medium; an empty record without one. */
export function addressOf(medium: Medium | null | undefined): AddressRecord {
  if (!medium) return {};
  const { city, country, postCode, stateOrProvince, street1, street2 } = medium;
  return { city, country, postCode, stateOrProvince, street1, street2 };
}

/** Reads addresses, e-mail and numbers out of an individual. */
export class Contacts extends Contracts {
  /** Without an instant, dates don't count. */
  static extractMedium(contactMediums: ContactMediums, type: string, instant?: number): Medium | null {
    const fits = (contact: ContactMedium) =>
      contact.type === type && (instant === undefined || isAvailableForDate(contact, instant));
    return contactMediums?.find(fits)?.medium ?? null;
  }

  static extractContactMedium(contactMediums: ContactMediums, type: string): ContactMedium | undefined {
    const now = Date.now();
    return contactMediums?.find(contact => contact.type === type && isAvailableForDate(contact, now));
  }

  static getContactMeanByType(individual: Individual, type: string, field: keyof Medium): string | null {
    return this.extractMedium(individual.contactMediums, type)?.[field] ?? null;
  }

  static getContactEmail(individual: Individual): string | null {
    return this.getContactMeanByType(individual, 'EMAIL', 'emailAddress');
  }

  static getContactNumber(individual: Individual): string | null {
    return this.getContactMeanByType(individual, 'HOME_CONTACT_NUMBER', 'number');
  }

  static getBillingAddress(individual: Individual, instant?: number): AddressRecord {
    return addressOf(this.extractMedium(individual.contactMediums, 'BILLING_ADDRESS', instant));
  }

  static getFullName(individual: Individual): Individual['fullName'] {
    return individual.fullName;
  }

  static extractIndividual(individual: Individual, instant?: number): IndividualSummary {
    return {
      billingAddress: this.extractMedium(individual.contactMediums, 'BILLING_ADDRESS', instant),
      birthDate: individual.birthdate,
      deliveryAddress: this.extractMedium(individual.contactMediums, 'DELIVERY_ADDRESS', instant),
      emailAddress: this.getContactEmail(individual),
      firstName: individual.givenName,
      fullName: this.getFullName(individual),
      gender: individual.gender,
      homeNumber: this.getContactNumber(individual),
      lastName: individual.familyName,
      mobileNumber: this.getContactMeanByType(individual, 'MOBILE_CONTACT_NUMBER', 'number'),
      title: individual.title,
    };
  }
}

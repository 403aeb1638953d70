import { platformNow } from '../../clock';
import type { AddressRecord, BillingAccount, Customer, Individual, LoginRecord, Wallet } from '../../records';
import { addressOf, extractMedium, getBillingAddress, getContactEmail, getContactNumber } from '../core/contacts';
import type { FormattedCustomer } from './types';

export type CustomerRecords = Readonly<{
  login: LoginRecord;
  customer: Customer;
  individual: Individual | null;
  billingAccounts: readonly BillingAccount[];
  wallet: Wallet | null;
}>;

const NO_DATA: Individual = { contactMediums: [] };

export function formatCustomer(records: CustomerRecords): FormattedCustomer {
  const { login, customer, billingAccounts, wallet } = records;
  // At sign-up the app sends a placeholder with made-up names, which the customer shouldn't see.
  const individual = records.individual && records.individual.status !== 'INITIALIZED' ? records.individual : NO_DATA;
  const billingAddress = getBillingAddress(individual, platformNow());
  const identification = individual.identifications?.find(
    ({ endDateTime, identificationType: type }) => !endDateTime && type !== 'SELFIE' && type !== 'CUSTOM',
  );
  return {
    ...billingAddress,
    billingAccounts,
    billingAddress,
    birthdate: individual.birthdate,
    contactEmail: getContactEmail(individual),
    contactNumber: getContactNumber(individual),
    email: login.email,
    externalId: login.externalId,
    familyName: individual.familyName,
    fullName: individual.fullName,
    gender: individual.gender,
    givenName: individual.givenName,
    id: customer.ouid,
    idAddress: getIdAddress(individual),
    identification: identification ?? {},
    individual,
    login,
    middleName: individual.middleName,
    nationality: individual.nationality,
    ouid: customer.ouid,
    paymentMeans: customer.paymentMeans ?? [],
    taxExemption: customer.taxExemption ?? [],
    wallet,
  };
}

export function getIdAddress(individual: Individual): AddressRecord {
  return addressOf(extractMedium(individual.contactMediums, 'ID_ADDRESS'));
}

/*
 * Makes the record of a new customer, and reads or changes what belongs to the person rather than
 * to a line: loyalty balances, tax exemption, identity documents and payment means. `newCustomer`
 * creates the lists empty or with their first entries, so other code can push to them at once. The
 * functions after it work on that record directly and keep no state of their own.
 */
import type { Characteristics, Customer, PaymentMean } from '../records';
import { DAY, isInForce } from '../time';

export const POINTS = 'MYR_LOYALTY';
/**
 * Each unit starts with a balance of 0 in a new customer: the points first, then stamps such as
 * ADDON_STAMPS_LOYALTY.
 */
const loyaltyUnits = [POINTS, ...['ADDON', 'RLH', 'RLH2', 'RLH3'].map(kind => `${kind}_STAMPS_LOYALTY`)];

const UNKNOWN_NAME = 'TO_BE_DEFINED';

interface Account {
  /** Counts the customers from 1. All identifiers of the account are made from it. */
  serial: number;
  name: string;
  email: string;
  password: string;
  since: number;
}

/** Makes a customer who has an account and nothing else. */
export function newCustomer({ serial, name, email, password, since }: Account): Customer {
  const customerOuid = `2000${serial}`;
  // Keeps only the letters A to Z, then pads or cuts to five. 'Aina' with serial 1 becomes AINAX,
  // which makes the externalId AINAX1001.
  const letters = name
    .replace(/[^a-z]/gi, '')
    .padEnd(5, 'X')
    .slice(0, 5)
    .toUpperCase();
  const builtInMean = (index: number, type: PaymentMean['type']): PaymentMean => ({
    ouid: `9${serial}0${index}`,
    type,
    name: type,
    startDateTime: since,
    characteristics: {},
  });
  return {
    email,
    password,
    login: {
      ouid: `8${serial}00`,
      email,
      externalId: `${letters}${1000 + serial}`,
      customerOuid,
      customerPreference: { ouid: `8${serial}01`, language: 'en', deviceId: null, characteristics: {} },
    },
    customerConnected: {
      ouid: customerOuid,
      name,
      brand: 'ZB',
      paymentMeans: [builtInMean(1, 'WALLET'), builtInMean(2, 'LOYALTY')],
      taxExemption: [],
    },
    individual: {
      ouid: `8${serial}02`,
      status: 'INITIALIZED',
      givenName: ' ',
      middleName: null,
      familyName: UNKNOWN_NAME,
      fullName: UNKNOWN_NAME,
      nationality: null,
      dateTimeLastModif: since,
      contactMediums: [],
      identifications: [],
    },
    billingAccount: [],
    accountWallet: { ouid: `9${serial}70`, amount: 0, currencyCode: 'MYR' },
    product: [],
    resource: [],
    networkBucket: {},
    productOrder: [],
    sandBox: [],
    paymentRequest: [],
    billingAccountBalance: { DUE_LETTERED: [] },
    appliedBillingCharge: [],
    notification: { TIMELINE: [], WEB: [] },
    resourceDelivery: [],
    resourceDeliveryEvent: {},
    voucher: [],
    loyaltyBalances: loyaltyUnits.map(unit => ({ unit, balance: 0 })),
  };
}

export const balanceOf = (customer: Customer, unit: string) =>
  customer.loyaltyBalances.find(entry => entry.unit === unit)?.balance ?? 0;

/**
 * A negative `by` spends. The balance has no lower limit here, so a caller that spends has to look
 * at `balanceOf` first. A unit without an entry gets one.
 */
export function changeBalance(customer: Customer, unit: string, by: number) {
  const entry = customer.loyaltyBalances.find(candidate => candidate.unit === unit);
  if (entry) entry.balance += by;
  else customer.loyaltyBalances.push({ unit, balance: by });
}

/**
 * An exemption that is not in force, or comes from another jurisdiction, doesn't count.
 */
export const isTaxExempt = (customer: Customer) =>
  customer.customerConnected.taxExemption.some(entry => entry.issuingJurisdiction === 'SST' && isInForce(entry));

/**
 * Returns the newest identification that isn't a selfie. The customer can activate a line only if that one is valid.
 */
export const newestDocument = (customer: Customer) =>
  customer.individual.identifications
    .filter(({ identificationType }) => identificationType !== 'SELFIE')
    .sort((a, b) => a.dateTimeCreate - b.dateTimeCreate)
    .at(-1);

/**
 * The last match wins, so a mean registered later takes the place of an earlier one without
 * removing it. Gives undefined if none is in force.
 */
export const meanOfType = (customer: Customer, type: PaymentMean['type']) =>
  customer.customerConnected.paymentMeans.filter(mean => mean.type === type && isInForce(mean)).at(-1);

/** A card or a PayPal account. */
export const registeredMean = (customer: Customer) => meanOfType(customer, 'BRAINTREE');

export function registerMean(customer: Customer, about: { ouid: string; kind: 'card' | 'paypal'; at: number }) {
  // The caller chooses only the kind: each card gets the same masked number, and PayPal takes the
  // customer's own email.
  const characteristics: Characteristics =
    about.kind === 'paypal'
      ? { type: 'PAYPAL', email: customer.email }
      : { type: 'CREDIT_CARD', cardNumber: '411111XXXXXX1111', cardType: 'Visa', expirationDate: '1230' };
  const mean: PaymentMean = {
    ouid: about.ouid,
    type: 'BRAINTREE',
    name: 'BRAINTREE',
    startDateTime: about.at,
    endDateTime: about.at + 800 * DAY,
    authorizedTransactionType: 'DEBIT_CREDIT',
    characteristics,
  };
  customer.customerConnected.paymentMeans.push(mean);
  return mean;
}

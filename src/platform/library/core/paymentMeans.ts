// The records that describe a means of payment.

import type { NewPaymentMean, OpaqueRecord, Ouid, PaymentMean, ProductOffering } from '../../records';
import { LINK_OFFERING } from '../names';
import { required } from '../required';
import { getDefaultCharacteristicValue, getFullProductOfferingCharacteristicByName } from './characteristics';

/**
 * Without `authorizedTransactionType`, the default in the offering of the means counts. `offerings` must then contain
 * it.
 */
export type TransactionType = Readonly<{
  authorizedTransactionType?: string | null;
  offerings?: readonly ProductOffering[] | null;
}>;

type PaymentMeanFields = TransactionType & Pick<NewPaymentMean, 'type' | 'functionalId' | 'name' | 'characteristics'>;

export type CreditCard = TransactionType &
  Readonly<{ name: string; cardNumber: string; holder: string; expirationDate: string }>;

type BankAccount = TransactionType &
  Readonly<{
    bic: string;
    address: Readonly<{ city?: string; country?: string; postCode?: string; street?: string }>;
    bankName: string;
    iban: string;
    holder: string;
    name: string;
    mandateSignDate?: number;
  }>;

type CarriedProduct = Readonly<{ product: Readonly<{ name: string; characteristics?: OpaqueRecord | null }> }>;

/**
 * Compares only the first declared value of PAYMENT_MEAN_TYPE. An offering that doesn't declare it
 * is passed over, and if several offerings declare the same type, the first in the list wins.
 */
export function getPaymentMeanProductOffering(
  offerings: readonly ProductOffering[],
  type: string,
): ProductOffering | undefined {
  return offerings.find(offering => {
    const declared = getFullProductOfferingCharacteristicByName(offering, 'PAYMENT_MEAN_TYPE');
    return declared?.characteristicValues[0]?.value === type;
  });
}

/**
 * A null or missing list counts as an empty one, so both cases end in the same message, which
 * names the type that was looked for.
 */
export function requirePaymentMeanOffering(offerings: TransactionType['offerings'], type: string): ProductOffering {
  return required(getPaymentMeanProductOffering(offerings ?? [], type), `${type} payment mean Product offering`);
}

/**
 * The other builders in this module end here. `offerings` is taken out of the fields, so the
 * catalogue never becomes part of the record.
 */
export function createPaymentMean({
  authorizedTransactionType,
  offerings,
  ...fields
}: PaymentMeanFields): NewPaymentMean {
  // A given transaction type makes the offerings unnecessary. Null and an empty text count as not
  // given and lead to the lookup below.
  if (authorizedTransactionType) return { ...fields, authorizedTransactionType };

  const offering = requirePaymentMeanOffering(offerings, fields.type);
  const declared = getFullProductOfferingCharacteristicByName(offering, 'authorizedTransactionType');
  // This is undefined both when the offering doesn't declare the characteristic and when it
  // declares no default. `required` below covers both cases.
  const standard = declared && getDefaultCharacteristicValue(declared)?.value;
  return {
    ...fields,
    authorizedTransactionType: required(standard, `authorizedTransactionType of ${offering.name}`),
  };
}

export function createCreditCardPaymentMean({
  cardNumber,
  expirationDate,
  holder,
  ...rest
}: CreditCard): NewPaymentMean {
  const characteristics = { cardNumber, expirationDate, holder };
  // The card number appears twice in the record: as the functional id and among the
  // characteristics. `rest` brings the name, the transaction type and the offerings.
  return createPaymentMean({ ...rest, type: 'CREDIT_CARD', functionalId: cardNumber, characteristics });
}

export function createBraintreePaymentMean(
  request: TransactionType & Readonly<{ braintreeNonce: string }>,
): NewPaymentMean {
  const { braintreeNonce, authorizedTransactionType, offerings } = request;
  // The characteristics repeat the transaction type only as the caller gave it, with null turned
  // into undefined. A default found in the offering goes into the field of the record, not into
  // the characteristics.
  return createPaymentMean({
    type: 'BRAINTREE',
    functionalId: 'TO_INJECT',
    name: 'BRAINTREE',
    characteristics: { authorizedTransactionType: authorizedTransactionType ?? undefined, braintreeNonce },
    authorizedTransactionType,
    offerings,
  });
}

/**
 * `account` still holds the transaction type, so that ends up among the characteristics too. The
 * address is flattened: its city, country, post code and street become characteristics of their
 * own, next to the bank details.
 */
export function createBankAccountPaymentMean({ address, name, offerings, ...account }: BankAccount): NewPaymentMean {
  const { city, country, postCode, street } = address;
  return createPaymentMean({
    type: 'BANK_ACCOUNT',
    functionalId: account.iban,
    name,
    characteristics: { ...account, city, country, postCode, street },
    authorizedTransactionType: account.authorizedTransactionType,
    offerings,
  });
}

/**
 * No offerings are passed on, so the transaction type must not be empty. The default value keeps a
 * call with only a name from needing a catalogue.
 */
export function createWalletPaymentMean({
  name,
  authorizedTransactionType = 'DEBIT_CREDIT',
}: Readonly<{ name: string; authorizedTransactionType?: string }>): NewPaymentMean {
  const wallet = { type: 'WALLET', functionalId: name, name, characteristics: {} };
  return createPaymentMean({ ...wallet, authorizedTransactionType });
}

/**
 * The ouids are compared without conversion, so a number doesn't match the same digits as text.
 */
export function getPaymentMeanByOuid(ouid: Ouid, paymentMeans: readonly PaymentMean[] | undefined): PaymentMean | null {
  return paymentMeans?.find(paymentMean => paymentMean.ouid === ouid) ?? null;
}

export function getCustomerPaymentMeanByOuid(
  customer: Readonly<{ paymentMeans?: readonly PaymentMean[] }>,
  ouid: Ouid,
): PaymentMean | null {
  return getPaymentMeanByOuid(ouid, customer.paymentMeans);
}

/** Returns the means of payment that an order links or registers, or an empty record if there is none. */
export function extractPaymentMean(orderItems?: readonly CarriedProduct[] | null): Partial<NewPaymentMean> {
  const products = (orderItems ?? []).map(item => item.product);
  // A link is looked for first and wins, even if a product that registers a means stands before it
  // in the order. The result then holds nothing but the ouid.
  const link = products.find(({ name }) => name === LINK_OFFERING);
  if (link) return { ouid: link.characteristics?.PAYMENT_MEAN_OUID?.toString() };

  const carrier = products.find(product => product.characteristics?.PAYMENT_MEAN_TYPE);
  if (!carrier?.characteristics) return {};
  // The type moves out of the characteristics into its own field, so the record has the same shape
  // as one from the builders above.
  const { PAYMENT_MEAN_TYPE: type, ...characteristics } = carrier.characteristics;
  // No offerings are passed here either, so the characteristics must contain a transaction type.
  // Without one, the lookup would search an empty list.
  return createPaymentMean({
    type: String(type),
    functionalId: null,
    name: null,
    characteristics,
    authorizedTransactionType: characteristics.authorizedTransactionType?.toString(),
  });
}

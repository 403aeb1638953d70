import type { Characteristics } from '@/platform';

/** Masks a payment account's address, but leaves enough to recognise it: "*******ina@example.com". */
export function formatEmailNumber(email?: string | null) {
  if (!email) return '';
  const [name = '', ...domain] = email.split('@');
  return [`*******${name.slice(-3)}`, ...domain].join('@');
}

/** Shows at most the first four and the last four digits. */
const formatCardNumber = (number?: string) =>
  number ? `${number.slice(0, 4)} XXXX XXXX ${number.slice(8).slice(-4)}`.trimEnd() : '';

const formatExpiry = (monthAndYear?: string) =>
  monthAndYear ? `${monthAndYear.slice(0, 2)}/${monthAndYear.slice(2)}` : '';

type PaymentMeanInfo = Characteristics & Readonly<Record<'cardNumber' | 'expirationDate' | 'email', string>>;

/** Masks and formats the characteristics of a payment means for the screen: "4111 XXXX XXXX 1111", "12/30". */
export const formatPaymentMeanInfo = (characteristics?: Characteristics | null): PaymentMeanInfo => ({
  ...characteristics,
  cardNumber: formatCardNumber(characteristics?.cardNumber),
  expirationDate: formatExpiry(characteristics?.expirationDate),
  email: formatEmailNumber(characteristics?.email),
});

import type { Characteristics } from '@/platform';

/** The address of a payment account, with just enough left to recognise it: "*******ina@example.com". */
export function formatEmailNumber(email?: string | null) {
  if (!email) return '';
  const [name = '', ...domain] = email.split('@');
  return [`*******${name.slice(-3)}`, ...domain].join('@');
}

/** Whatever its length, a number shows no more than its first four and its last four characters. */
const formatCardNumber = (number?: string) =>
  number ? `${number.slice(0, 4)} XXXX XXXX ${number.slice(8).slice(-4)}`.trimEnd() : '';

const formatExpiry = (monthAndYear?: string) =>
  monthAndYear ? `${monthAndYear.slice(0, 2)}/${monthAndYear.slice(2)}` : '';

type PaymentMeanInfo = Characteristics & Readonly<Record<'cardNumber' | 'expirationDate' | 'email', string>>;

/** The characteristics of a payment means as they may be shown: "4111 XXXX XXXX 1111", "12/30". */
export const formatPaymentMeanInfo = (characteristics?: Characteristics | null): PaymentMeanInfo => ({
  ...characteristics,
  cardNumber: formatCardNumber(characteristics?.cardNumber),
  expirationDate: formatExpiry(characteristics?.expirationDate),
  email: formatEmailNumber(characteristics?.email),
});

/** What the card's bank learns for 3-D Secure. The more it knows, the less often the customer must confirm the card. */
export interface CardHolder {
  email?: string;
  givenName?: string;
  surname?: string;
  phoneNumber?: string;
  streetAddress?: string | null;
  extendedAddress?: string | null;
  postalCode?: string | null;
  locality?: string | null;
}

/** What 3-D Secure verifies. It is not charged. */
const amount = '1.0';

/** How the card provider's form is created. */
export const formOptions = {
  // The bank's page may stay blank. Its window covers everything else, so it needs a button that closes it.
  threeDSecure: { amount, cardinalSDKConfig: { payment: { displayExitButton: true } } },
  // The platform registers the card or account. The provider would store it even if the bank then refuses it.
  card: { vault: { vaultCard: false } },
  paypal: { flow: 'vault', vault: { vaultPayPal: false } },
} as const;

/** How wide the bank's window is with its margins, in points, unless the app asks for another one. */
const BANK_WINDOW_WIDTH = 560;

/** 3-D Secure's code for a window of 250 × 400 points. Wide browser windows need none. Phones have no `innerWidth`. */
const windowSize = () => (globalThis.innerWidth >= BANK_WINDOW_WIDTH ? undefined : '01');

/**
 * Keeps the bank's window within the screen, even if the bank ignores the size that the app asks for. The window is as
 * wide as its frame, so a percentage of the window would let both shrink. Padding and margins take up 60 points.
 */
export const bankWindowStyle = `
  #Cardinal-Modal { box-sizing: border-box; max-width: calc(100% - 20px) !important }
  #Cardinal-Modal iframe { max-width: calc(100vw - 60px) !important }`;

/** The provider refuses every card of a customer if one of her texts is longer than this. */
const LONGEST_TEXT = 50;

/** Returns the text as the provider takes it: without accents and letters of other scripts, and not too long. */
const plainText = (text?: string | null) =>
  (text ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^!-~]+/g, ' ')
    .trim()
    .slice(0, LONGEST_TEXT)
    .trim();

/** What 3-D Secure needs to verify a card. */
export function verificationFor({ email, phoneNumber, ...address }: CardHolder) {
  const texts = { ...address, phoneNumber: phoneNumber?.replace(/\D/g, '') };
  const plainTexts = Object.entries(texts).map(([name, text]) => [name, plainText(text)]);
  return {
    amount,
    email,
    billingAddress: Object.fromEntries(plainTexts.filter(([, text]) => text)),
    additionalInformation: { acsWindowSize: windowSize() },
    // Visa demands to know the browser's language, time zone and screen.
    collectDeviceData: true,
  };
}

/** The parameters of the local platform's card page. It refuses every card if the provider would do so. */
export const rehearsalQuery = (holder: CardHolder) => ({ check: JSON.stringify(verificationFor(holder)) });

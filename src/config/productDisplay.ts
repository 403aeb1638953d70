/**
 * Builds the table that says, per product code, whether a product is shown on a payment and under
 * which text key, plus the texts and icons of the payment means. The helpers build on each other:
 * `passes` calls `described`, which calls `shown`, and the resulting pairs of code and display
 * become a record. If a code occurs twice, its last pair wins.
 */
type PassGroup = 'SOCIAL' | 'VIDEO' | 'GAMES' | 'MUSIC';

interface ProductDisplay {
  shouldBeDisplayedOnPayment: boolean;
  paymentDetailTranslation?: string;
  unlimitedPaymentDetailTranslation?: string;
  group?: PassGroup;
}

type Row = [code: string, display: ProductDisplay];

const shown = (code: string, details?: Partial<ProductDisplay>): Row => [
  code,
  { shouldBeDisplayedOnPayment: true, ...details },
];

/**
 * Derives the text key from the code: EXTRA_CREDIT gets EXTRA_CREDIT_PAYMENT_DETAIL. `details` is
 * spread last, so it can replace that key.
 */
const described = (code: string, details?: Partial<ProductDisplay>) =>
  shown(code, { paymentDetailTranslation: `${code}_PAYMENT_DETAIL`, ...details });

const passes = (group: PassGroup, apps: string[]) => apps.map(app => described(`${app}_DATA_CREDIT`, { group }));

/**
 * Each usage gives two codes with one text: VOICE_CREDIT and VOICE both use
 * VOICE_CREDIT_PAYMENT_DETAIL, but only the first has a text for unlimited use.
 */
const products: Record<string, ProductDisplay> = Object.fromEntries([
  ...['VOICE', 'DATA', 'SMS'].flatMap(usage => [
    described(`${usage}_CREDIT`, { unlimitedPaymentDetailTranslation: `UNLIMITED_${usage}_CREDIT_PAYMENT_DETAIL` }),
    shown(usage, { paymentDetailTranslation: `${usage}_CREDIT_PAYMENT_DETAIL` }),
  ]),
  ...passes('SOCIAL', ['FACEBOOK', 'INSTAGRAM', 'WHATSAPP', 'TWITTER', 'TIKTOK', 'TELEGRAM', 'SIGNAL', 'WECHAT']),
  ...passes('VIDEO', ['YOUTUBE', 'NETFLIX', 'IFLIX', 'VIU', 'DIMSUM', 'ASTRO', 'IQIYI', 'TWITCH']),
  ...passes('GAMES', ['PUBG', 'AOV', 'ML', 'COD', 'WILDRIFT', 'POKEMON']),
  ...passes('MUSIC', ['SPOTIFY', 'JOOX']),
  ...[
    'EXTRA_CREDIT',
    'BOOST_DATA_CREDIT',
    'MSTEAMS_DATA_CREDIT',
    'GMEET_DATA_CREDIT',
    'ZOOM_DATA_CREDIT',
    'AZPREMIUMSIMDELIVERY',
    'AZSIMDELIVERY',
    'GSTREBATE',
    'BMGM',
    'PROMO',
  ].map(code => described(code)),
  ...[
    'HOTSPOTDATA',
    'ROAMING',
    'IDDVOICEA',
    'IDDSMSA',
    'IDDVOICEB',
    'IDDSMSB',
    'SACHET_DATA',
    'BONUS_DATA',
    'SACHET_VOICE',
    'PVOUCHER',
  ].map(code => shown(code)),
  ...['RZSIM', 'RZMSISDN'].map((code): Row => [code, { shouldBeDisplayedOnPayment: false }]),
  shown('PPELVAR', { paymentDetailTranslation: 'PCUSTO_PAYMENT_DETAIL' }),
  shown('RZESIM', { paymentDetailTranslation: 'eSim.title' }),
]);

/**
 * `kind` selects the text and need not match the key in `paymentMeans`: BRAINTREE passes
 * CREDIT_CARD and so shares the card's text.
 */
const paymentMean = (kind: string, icon: string) => ({
  amountTranslation: `paymentMean.${kind}.amountTranslation`,
  icon,
});

export const productDisplayConfig = {
  products,
  paymentMeans: {
    BANK_ACCOUNT: paymentMean('BANK_ACCOUNT', 'bank'),
    CREDIT_CARD: paymentMean('CREDIT_CARD', 'creditcard'),
    BRAINTREE: paymentMean('CREDIT_CARD', 'creditcard'),
    PAYPAL: paymentMean('PAYPAL', 'paypal'),
    WALLET: paymentMean('WALLET', 'wallet'),
  },
};

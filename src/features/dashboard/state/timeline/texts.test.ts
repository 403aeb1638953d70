/*
 * Checks the titles and subtitles of timeline events, with one table of facts and expected texts
 * for each. Expected values written as `t(...)` only fix which text is chosen, while literals also
 * fix the values and the formatting filled in. The tables are built while the file loads, before
 * `beforeAll` runs, so texts added there have to be expected as literals.
 */
import { t } from '@/i18n';
import { mergeTranslation } from '@/i18n/state';
import type { PaidItem } from '@/platform';

import { displayTypeOf, getSubtitle, getTitle, type SubtitleFacts, type TitleFacts } from './texts';

/**
 * The value only matters in `gifts`, where amounts are formatted. Titles read just the type.
 */
const credit = (type: string, value = '1') => ({ type, unit: null, value });
const paidItems: PaidItem[] = [{ amount: 500, detail: null, name: 'TZDATA_5GB', vat: 0 }];
const phoneLine = '0123456701';

beforeAll(() => {
  // Adds the text that the three port-in instalments share and a subtitle with two placeholders,
  // so that the lookup by name is tested with known words.
  const timeline = {
    BONUS_WALLET_PORTA_IN_OK: 'Welcome credit',
    SUBTITLE_VOUCHER_OK: '{{amountToPay}} off with {{code}}',
  };
  mergeTranslation({ timeline }, 'en');
});

// The rows for `TOPUP_OK` fix the order of its checks. With `RLH` and `IDDVOICEA` together, the
// title for international calls wins. `RLH_AMOUNT: 0` still means roaming, as the presence of the
// parameter counts and not its value. A bare `ROAMING` has no zone, so with a paid item it stays
// an ordinary top-up. `UNHEARD_OF` has no text and `SUBTITLES` is no text of its own, so both come
// back as the type itself.
it.each<[TitleFacts, string]>([
  [{ type: 'TOPUP_OK', title: 'From the platform', paidItems: [] }, 'From the platform'],
  [{ type: 'ACTIVATION_OK', parameters: { typeSIM: 'eSIM' } }, 'eSIM activated'],
  [{ type: 'ACTIVATION_OK' }, 'SIM activated'],
  [{ type: 'PORTA_ACTIVATION_OK', parameters: { typeSIM: '' } }, 'Number ported in, SIM activated'],
  [
    { type: 'TOPUP_OK', parameters: { credit: [credit('RLH'), credit('IDDVOICEA')] }, paidItems: [] },
    t('timeline.IDD_OK'),
  ],
  [{ type: 'TOPUP_OK', parameters: { credit: [credit('ROAMING_G2')] }, paidItems: [] }, t('timeline.ROAMING_OK')],
  [{ type: 'TOPUP_OK', parameters: { RLH_AMOUNT: 0 }, paidItems: [] }, t('timeline.ROAMING_OK')],
  [{ type: 'TOPUP_OK', parameters: { RLH2_AMOUNT: '3' }, paidItems }, t('timeline.ROAMING_OK')],
  [{ type: 'TOPUP_OK', parameters: { credit: [credit('ROAMING')] }, paidItems }, t('timeline.TOPUP_OK')],
  [{ type: 'TOPUP_OK', paidItems: [] }, t('timeline.rewardRedemption')],
  [{ type: 'TOPUP_OK' }, t('timeline.TOPUP_OK')],
  [{ type: displayTypeOf('BONUS_WALLET_PORTA_IN_2_OK') }, 'Welcome credit'],
  [{ type: 'WALLET_FORFEITURE', parameters: { walletAmount: '1250' } }, 'RM 12.50 in credits expired'],
  [{ type: 'WALLET_FORFEITURE' }, 'Credits expired'],
  [{ type: 'LOYALTY_FORFEITURE', parameters: { loyaltyAmount: 300 } }, '300 Points expired'],
  [{ type: 'LOYALTY_FORFEITURE' }, 'Points expired'],
  [{ type: 'CHANGEPLAN_OK', parameters: { currentMode: 'OFF' } }, t('timeline.REACTIVATION_OK')],
  [{ type: 'CHANGEPLAN_OK', parameters: { currentMode: 'ON' } }, t('timeline.CHANGEPLAN_OK')],
  [{ type: 'REACTIVATION_OK', parameters: { networkExchangeType: 'UNSUSPEND' } }, t('timeline.UNSUSPENSION_OK')],
  [{ type: 'REACTIVATION_OK' }, t('timeline.REACTIVATION_OK')],
  [{ type: 'RENEWAL_OK' }, t('timeline.RENEWAL_OK')],
  [{ type: 'UNHEARD_OF' }, 'UNHEARD_OF'],
  [{ type: 'SUBTITLES' }, 'SUBTITLES'],
])('titles %j as "%s"', (facts, title) => {
  expect(getTitle(facts)).toBe(title);
});

/**
 * If the origin is unknown, undefined is expected and not the phone line, as `getSubtitle` returns
 * for this type before it gets that far.
 */
const credited = (parameters: SubtitleFacts['parameters']) => ({ type: 'WALLET_CREDIT_OK', parameters });
const byCard = credited({ paymentMeanOrigin: 'BRAINTREE_CREDIT_CARD' });
const delivered = (deliveryType?: string) => ({ type: 'DELIVERY_OK', parameters: { deliveryType } });
/**
 * 1048576 is expected as 1 GB and 120 as 2 mins, so data is counted in kilobytes and calls in
 * seconds.
 */
const gifts = [credit('DATA', '1048576'), credit('SMS', '10'), credit('VOICE', '120'), credit('RLH')];

// For a voucher, 800 is in cents and becomes RM 8, while 0 skips the price format and is filled in
// as the bare number. Without parameters the voucher's text isn't tried at all, and the phone line
// is expected.
it.each<[SubtitleFacts, string | undefined]>([
  [{ ...delivered('P'), subtitle: 'From the platform' }, 'From the platform'],
  [{ type: 'GOODWILL_OK', parameters: { amountToPay: 500 } }, 'RM 5'],
  [{ type: 'GOODWILL_WALLET_OK', parameters: { amountToPay: 1050 } }, 'RM 10.50'],
  [{ type: 'GOODWILL_OK' }, undefined],
  [credited({ walletCreditOrigin: 'DIRECT_BANKING_BOOST' }), t('SelectPayment.boost')],
  [credited({ walletCreditOrigin: 'DIRECT_BANKING_GrabPay' }), t('SelectPayment.grabPay')],
  [credited({ walletCreditOrigin: 'DIRECT_BANKING_TNG-EWALLET' }), t('SelectPayment.tngEWallet')],
  [credited({ walletCreditOrigin: 'DIRECT_BANKING_fpx' }), t('SelectPayment.onlineBanking')],
  [{ ...byCard, paymentMeanCharacteristics: { cardNumber: '411111******1111' } }, '4111-11**-****-1111'],
  [byCard, undefined],
  [credited({ paymentMeanOrigin: 'BRAINTREE_PAYPAL' }), t('paymentMean.PAYPAL.name')],
  [credited({}), undefined],
  [{ type: 'WALLET_CREDIT_KO', parameters: { walletExternalReference: 'R77' } }, 'Transaction ID: R77'],
  [{ type: 'WALLET_CREDIT_PENDING', parameters: { walletExternalReference: 'NO_REFERENCE' } }, undefined],
  [{ type: 'PAYMENT_MEAN_REGISTRATION', parameters: {} }, undefined],
  [{ type: 'VOUCHER_OK', parameters: { amountToPay: 800, code: 'HORSE' } }, 'RM 8 off with HORSE'],
  [{ type: 'VOUCHER_OK', parameters: { amountToPay: 0, code: 'HORSE' } }, '0 off with HORSE'],
  [{ type: 'VOUCHER_OK' }, phoneLine],
  [{ type: 'GOODWILL_CREDIT_OK', parameters: { credit: gifts } }, `${phoneLine}\n1 GB\n10 SMS\n2 mins\n`],
  [{ type: 'GOODWILL_LOYALTY_OK', parameters: { loyaltyPointAmount: 200 } }, '200 Points'],
  [{ type: 'GOODWILL_LOYALTY_OK', parameters: {} }, phoneLine],
  [delivered('P'), t('SignUp.DeliveryMethod.methods.PREMIUM.title')],
  [delivered('PL'), t('SignUp.DeliveryMethod.methods.PREMIUM_LOW.title')],
  [delivered('D'), t('SignUp.DeliveryMethod.methods.DROPSHIP.title')],
  [delivered(), t('SignUp.DeliveryMethod.methods.STANDARD.title')],
  [{ type: 'LOYALTY_FORFEITURE' }, undefined],
  [{ type: 'RENEWAL_OK', phoneLine: 'NOT_USED_FOR_CREDIT_WALLET' }, undefined],
  [{ type: 'RENEWAL_OK' }, phoneLine],
])('subtitles %j as %j', (facts, subtitle) => {
  // The default phone line comes first, so a row can replace it with a `phoneLine` of its own.
  expect(getSubtitle({ phoneLine, ...facts })).toBe(subtitle);
});

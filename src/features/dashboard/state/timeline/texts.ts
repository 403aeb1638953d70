/*
 * Chooses the title and the subtitle of a timeline event from its type and parameters. In both, a
 * text from the platform wins, followed by rules for single types and texts stored under the
 * type's name. A title falls back to the type itself, a subtitle to the phone line or undefined.
 * Amounts and credits pass through small readers that turn unusable values into undefined or an
 * empty list. Callers have to apply `displayTypeOf` first, as neither function does.
 */
import { has, t, type TextKey, type TextValues } from '@/i18n';
import type { Characteristics, CreditAmount, PaidItem, TimelineParameters } from '@/platform';
import { FormatService } from '@/services/format';
import { formatDuration, formatSms, formatVolume } from '@/services/format/formatValue';
import { priceText } from '@/services/format/prices';
import { textOrNone } from '@/services/records';

import { extractIddZoneFromArrayElements, extractRoamingZoneFromArrayElements } from './zones';

interface Event {
  /** As returned by `displayTypeOf`. */
  readonly type: string;
  /**
   * Leaving this out differs from passing an empty object: `getSubtitle` then doesn't try the
   * texts with placeholders.
   */
  readonly parameters?: TimelineParameters;
}

export interface TitleFacts extends Event {
  /** The platform's own text. If there is one, it is used. */
  readonly title?: string | null;
  /** Empty if the event has no payment. Undefined if the caller doesn't know the payments. */
  readonly paidItems?: readonly PaidItem[];
}

export interface SubtitleFacts extends Event {
  /** The platform's own text. If there is one, it is used. */
  readonly subtitle?: string | null;
  readonly phoneLine?: string;
  readonly paymentMeanCharacteristics?: Characteristics;
}

/** The three instalments of the port-in bonus have the same text. */
export const displayTypeOf = (type: string) =>
  /^BONUS_WALLET_PORTA_IN_[123]_OK$/.test(type) ? 'BONUS_WALLET_PORTA_IN_OK' : type;

/** Returns undefined if there is no such text, or if the name is that of a section of the texts. */
function timelineText(name: string, values?: TextValues) {
  const key = `timeline.${name}`;
  return has(key) ? textOrNone(t(key, values)) : undefined;
}

/**
 * `timelineSelector` drops the entries for which this is false, so a type with its own case in
 * `getTitle` is still listed only if there is also a text under its name.
 */
export const hasTimelineText = (type: string) => timelineText(type) !== undefined;

/** Reads a number, which the platform sends as a number or as a text. */
export function amountOf(value: unknown) {
  // "1250" becomes 1250. A text such as "abc" becomes NaN, which the next check turns into
  // undefined, as it does infinity and values of other types.
  const amount = typeof value === 'string' && value !== '' ? Number(value) : value;
  return typeof amount === 'number' && Number.isFinite(amount) ? amount : undefined;
}

function priceOf(cents: unknown) {
  const amount = amountOf(cents);
  return amount === undefined ? undefined : priceText(amount);
}

function pointsOf(points: unknown) {
  const value = amountOf(points);
  return value === undefined ? undefined : t('Dashboard.points', { value });
}

/** The platform can also send a parameter "credit" of its own, so check the type. */
const creditsOf = ({ credit }: TimelineParameters): readonly CreditAmount[] =>
  Array.isArray(credit) ? credit.filter(entry => typeof entry?.type === 'string') : [];

/**
 * The order of the checks decides when several apply. A label without a readable zone counts as no
 * match: a credit `ROAMING` gives null and falls through to the last line, while `ROAMING_G2`
 * gives "2" and is titled as roaming.
 */
function topUpTitle(parameters: TimelineParameters, paidItems: TitleFacts['paidItems']) {
  const credits = creditsOf(parameters);
  // Only the presence of the parameter counts, so an amount of 0 still means roaming.
  const isRoamLikeHome = 'RLH_AMOUNT' in parameters || 'RLH2_AMOUNT' in parameters;
  if (extractIddZoneFromArrayElements(credits, 'type')) return t('timeline.IDD_OK');
  if (isRoamLikeHome || extractRoamingZoneFromArrayElements(credits, 'type')) return t('timeline.ROAMING_OK');
  // An undefined list must not count as empty, or a caller that doesn't know the payments would
  // show a paid top-up as a reward.
  return t(paidItems?.length === 0 ? 'timeline.rewardRedemption' : 'timeline.TOPUP_OK');
}

export function getTitle({ title, type, parameters = {}, paidItems }: TitleFacts): string {
  if (title) return title;
  switch (type) {
    case 'ACTIVATION_OK':
    case 'PORTA_ACTIVATION_OK':
      return t(`timeline.${type}`, { typeSIM: textOrNone(parameters.typeSIM) || 'SIM' });
    case 'TOPUP_OK':
      return topUpTitle(parameters, paidItems);
    case 'WALLET_FORFEITURE': {
      // 1250 cents are shown as RM 12.50. If the amount is missing or isn't a number, the text
      // without an amount is used.
      const walletAmount = priceOf(parameters.walletAmount);
      return walletAmount ? t('timeline.WALLET_FORFEITURE', { walletAmount }) : t('timeline.creditsExpired');
    }
    case 'LOYALTY_FORFEITURE': {
      const loyaltyAmount = pointsOf(parameters.loyaltyAmount);
      return loyaltyAmount ? t('timeline.LOYALTY_FORFEITURE', { loyaltyAmount }) : t('timeline.pointsExpired');
    }
    case 'CHANGEPLAN_OK':
      return t(parameters.currentMode === 'OFF' ? 'timeline.REACTIVATION_OK' : 'timeline.CHANGEPLAN_OK');
    case 'REACTIVATION_OK':
      return t(
        parameters.networkExchangeType === 'UNSUSPEND' ? 'timeline.UNSUSPENSION_OK' : 'timeline.REACTIVATION_OK',
      );
    default:
      return timelineText(type) ?? type;
  }
}

const E_WALLETS = new Map<unknown, TextKey>([
  ['DIRECT_BANKING_BOOST', 'SelectPayment.boost'],
  ['DIRECT_BANKING_GrabPay', 'SelectPayment.grabPay'],
  ['DIRECT_BANKING_TNG-EWALLET', 'SelectPayment.tngEWallet'],
]);

const DELIVERY_METHODS = new Map<unknown, TextKey>([
  ['P', 'SignUp.DeliveryMethod.methods.PREMIUM.title'],
  ['PL', 'SignUp.DeliveryMethod.methods.PREMIUM_LOW.title'],
  ['D', 'SignUp.DeliveryMethod.methods.DROPSHIP.title'],
]);

function sourceOfCredit({ walletCreditOrigin, paymentMeanOrigin }: TimelineParameters, cardNumber?: string) {
  // The wallet credit's origin is checked before the payment mean. The map needs the exact
  // spelling, and an origin it doesn't hold, such as `DIRECT_BANKING_fpx`, is shown as online
  // banking.
  if (textOrNone(walletCreditOrigin)?.includes('DIRECT_BANKING_')) {
    return t(E_WALLETS.get(walletCreditOrigin) ?? 'SelectPayment.onlineBanking');
  }
  if (paymentMeanOrigin === 'BRAINTREE_PAYPAL') return t('paymentMean.PAYPAL.name');
  if (paymentMeanOrigin === 'BRAINTREE_CREDIT_CARD' && cardNumber) return FormatService.formatMaskedCardNo(cardNumber);
  return undefined;
}

function transactionReference({ walletExternalReference }: TimelineParameters) {
  // A reference sent as a number is accepted too, except 0, which counts as missing.
  const reference = textOrNone(walletExternalReference) ?? amountOf(walletExternalReference);
  return reference && reference !== 'NO_REFERENCE' ? `${t('Dashboard.Timeline.transactionID')}${reference}` : undefined;
}

function subtitleOfTable(type: string, parameters: TimelineParameters) {
  // Only texts and numbers are passed on to the placeholders, so a list such as `credit` is
  // dropped. `amountToPay` is in cents and becomes a price, 800 giving RM 8, but the number 0
  // stays 0. The pair sits in a second array because `flatMap` removes one level.
  const values = Object.entries(parameters).flatMap(([name, value]) =>
    typeof value === 'string' || typeof value === 'number'
      ? [[name, name === 'amountToPay' && value ? priceOf(value) : value] as const]
      : [],
  );
  return timelineText(`SUBTITLE_${type}`, Object.fromEntries(values));
}

function creditText({ type, value }: CreditAmount) {
  if (type === 'DATA') return formatVolume(value);
  if (type === 'SMS') return formatSms(value);
  return type === 'VOICE' ? formatDuration(value) : '';
}

export function getSubtitle(facts: SubtitleFacts): string | undefined {
  const { subtitle, type, parameters = {}, phoneLine } = facts;
  if (subtitle) return subtitle;
  // The types in this switch return here even if they find nothing, so they never fall back to the
  // phone line.
  switch (type) {
    case 'GOODWILL_OK':
    case 'GOODWILL_WALLET_OK':
      return priceOf(parameters.amountToPay);
    case 'WALLET_CREDIT_OK':
      return sourceOfCredit(parameters, facts.paymentMeanCharacteristics?.cardNumber);
    case 'WALLET_CREDIT_KO':
    case 'WALLET_CREDIT_PENDING':
    case 'PAYMENT_MEAN_REGISTRATION':
      return transactionReference(parameters);
  }

  // Checks `facts.parameters` and not the variable, whose default hides that none were sent. The
  // table comes before the rules below, so a text added for one of their types replaces the rule
  // whenever parameters are sent.
  const fromTable = facts.parameters && subtitleOfTable(type, parameters);
  if (fromTable !== undefined) return fromTable;
  if (type === 'GOODWILL_CREDIT_OK') return [phoneLine ?? '', ...creditsOf(parameters).map(creditText)].join('\n');
  // Zero or missing points fall through to the phone line.
  if (type === 'GOODWILL_LOYALTY_OK' && parameters.loyaltyPointAmount) return pointsOf(parameters.loyaltyPointAmount);
  if (type === 'DELIVERY_OK') {
    return t(DELIVERY_METHODS.get(parameters.deliveryType) ?? 'SignUp.DeliveryMethod.methods.STANDARD.title');
  }
  return type === 'LOYALTY_FORFEITURE' || phoneLine === 'NOT_USED_FOR_CREDIT_WALLET' ? undefined : phoneLine;
}

import { toCardinal as inEnglish } from 'n2words/en-US';
import { toCardinal as inMalay } from 'n2words/ms-MY';

import { has, t, translator, type TextValues } from '@/i18n';
import { getRenewalDate } from '@/services/format/days';
import { isRecord, numberOrNone, textOrNone } from '@/services/records';

interface TermsSection {
  readonly heading: string;
  readonly text?: string;
  readonly bullets?: readonly string[];
}

type Term =
  `${'validity' | 'reward' | 'eligibility' | 'applicable'}Terms` | 'limited' | `moreTerms${1 | 2 | 3 | 4 | 5 | 6}`;

const DEFAULT = 'voucherTerms.default';

const getTradOccurence = (locale: string, number: number) =>
  locale.split('-')[0] === 'ms' ? inMalay(number) : inEnglish(number);

const inWords = (number: number) => getTradOccurence(translator.locale, number);

/** The platform sends characteristics as texts. */
const isSet = (value: unknown) => Boolean(value) && value !== '0' && value !== 'false';

/** Returns the voucher's own text, if the translations have one. */
function ownTerm(code: string, term: Term, values?: TextValues) {
  const key = `voucherTerms.${code}.${term}`;
  return has(key) ? t(key, values) : undefined;
}

const termOf = (code: string, term: Term, values?: TextValues) =>
  ownTerm(code, term, values) ?? t(`${DEFAULT}.${term}`, values);

const countOf = (cycles: number) => ({ OCCURRENCE_LETTER: inWords(cycles), MAX_OCCURRENCE_NUMBER: cycles });

function rewardOf(code: string, AMOUNT: number, cycles?: number) {
  const own = (count: number) => ownTerm(code, 'rewardTerms', { AMOUNT, ...countOf(count) });
  if (cycles) {
    const REWARD_DETAILS = t(`${DEFAULT}.defaultReward`, countOf(cycles));
    return own(cycles) ?? t(`${DEFAULT}.rewardTerms`, { AMOUNT, REWARD_DETAILS });
  }
  // If the number of cycles is unknown, use the voucher's own text only if it doesn't mention the number.
  const timeless = own(1) === own(2) ? own(1) : undefined;
  return timeless ?? t(`${DEFAULT}.rewardTerms`, { AMOUNT, REWARD_DETAILS: t(`${DEFAULT}.unlimitedReward`) });
}

function eligibilityOf(code: string, { IS_CUSTOMER_LIMITED, IS_SUBSCRIPTION_LIMITED }: Record<string, unknown>) {
  const per = isSet(IS_CUSTOMER_LIMITED) ? 'account' : isSet(IS_SUBSCRIPTION_LIMITED) && 'subscription';
  const limit = per ? termOf(code, 'limited', { LIMITED_PER: t(`${DEFAULT}.${per}`) }) : '';
  return limit + termOf(code, 'eligibilityTerms');
}

/** Returns the text about renewals. Undefined if the voucher isn't used at a renewal. */
function renewalsOf(code: string, cycles?: number) {
  if (cycles === 1) return undefined;
  if (!cycles) {
    const values = { OCCURRENCE_LETTER: '', MAX_OCCURENCE_MINUS_ONE: t(`${DEFAULT}.the`) };
    return termOf(code, 'moreTerms1', values).replace(/ {2,}/g, ' ');
  }
  const renewals = cycles - 1;
  const OCCURRENCE_LETTER = inWords(renewals);
  return (
    ownTerm(code, 'moreTerms1', { OCCURRENCE_LETTER, MAX_OCCURENCE_MINUS_ONE: renewals }) ??
    t(`${DEFAULT}.moreTerms1`, { OCCURRENCE_LETTER, MAX_OCCURENCE_MINUS_ONE: `(${renewals})` })
  );
}

/** Returns the terms of a voucher in the current language. The voucher is a route's parameter, so check each field. */
export function termsOf(voucher: Record<string, unknown>): TermsSection[] {
  const code = textOrNone(voucher.externalId) ?? '';
  const characteristics = isRecord(voucher.characteristics) ? voucher.characteristics : {};
  const occurrences = Number(characteristics.MAX_OCCURRENCE_NUMBER);
  const cycles = Number.isSafeInteger(occurrences) && occurrences > 0 ? occurrences : undefined;
  const end = numberOrNone(voucher.endDateTime) ?? textOrNone(voucher.endDateTime);

  const validity = end && termOf(code, 'validityTerms', { endDateTime: getRenewalDate(end) });
  const renewals = renewalsOf(code, cycles);
  const otherTerms = ([2, 3, 4, 5, 6] as const).map(number => termOf(code, `moreTerms${number}`));
  return [
    ...(validity ? [{ heading: t(`${DEFAULT}.validity`), text: validity }] : []),
    { heading: t(`${DEFAULT}.reward`), text: rewardOf(code, (numberOrNone(voucher.amount) ?? 0) / 100, cycles) },
    { heading: t(`${DEFAULT}.eligibility`), text: eligibilityOf(code, characteristics) },
    { heading: t(`${DEFAULT}.applicable`), text: termOf(code, 'applicableTerms') },
    { heading: t(`${DEFAULT}.more`), bullets: [...(renewals ? [renewals] : []), ...otherTerms] },
  ];
}

import type { ImageSourcePropType } from 'react-native';

import { AppConfig } from '@/config';
import { has, t } from '@/i18n';
import type { Fill, GlyphName } from '@/kit';
import type { UsageBucket } from '@/platform';
import { getDaysLeft, getDaysLeftBeforeDate, getHoursLeftBeforeDate } from '@/services/format/days';
import { formatValue, type Quantity } from '@/services/format/formatValue';

/** What a row says about a bucket. */
export interface Allowance {
  readonly picture: { glyph: GlyphName; fill?: Fill } | { image: ImageSourcePropType };
  readonly title: string;
  /** What is left. The number to emphasise is between "**". */
  readonly amount?: string;
  /** The share that is left, in percent. Undefined for a row without a bar. */
  readonly progress?: number;
  /** True if the line can't use the allowance at present. */
  readonly isOff?: boolean;
  readonly note?: string;
  readonly expiry?: string;
}

export type Bucket = Pick<UsageBucket, 'label'> & Partial<UsageBucket>;

/** A bucket's numbers. The platform sends `maxValue` as a number, as a text ("5", "UNL"), or not at all. */
interface Measure {
  readonly unit?: string | null;
  readonly current: number;
  readonly maxValue: Quantity;
  /** `maxValue` as a number, if it is one. */
  readonly maximum?: number;
}

export function measureOf({ label, unitType, currentValue = 0, maxValue }: Bucket): Measure {
  const unit = label === 'SMS_CREDIT' ? 'SMS' : unitType;
  const maximum = maxValue !== '' && Number.isFinite(Number(maxValue ?? NaN)) ? Number(maxValue) : undefined;
  // On test platforms a validity runs out faster than the calendar.
  const current =
    unit === 'VALIDITY' && maximum !== undefined
      ? maximum - (maximum - currentValue) * AppConfig.periodityDay
      : currentValue;
  return { unit, current, maxValue, maximum };
}

export const shareLeft = ({ current, maximum }: Measure) =>
  maximum ? Math.min(100, Math.max(0, (current / maximum) * 100)) : 100;

interface Decimals {
  readonly left?: number;
  readonly max?: number;
}

const volumeUnitOf = (text: string) => /[A-Z]B$/.exec(text)?.[0];

/** Returns a text such as "**52** / 70 GB left", or undefined without a maximum. */
export function leftText({ unit, current, maxValue }: Measure, decimals: Decimals = {}) {
  if (maxValue == null || maxValue === '') return undefined;
  // The formatters treat the number 0 as missing, but not the text "0".
  const left = String(Math.max(0, current));
  const precision = decimals.left ?? 1;
  const max = String(formatValue(maxValue, unit, { precision: decimals.max }));
  const number = formatValue(left, unit, { short: true, precision });
  // Half a gigabyte of 70 must not read "512 / 70 GB".
  const ownUnit = number === '0' ? undefined : volumeUnitOf(formatValue(left, unit, { precision }));
  const unitText = ownUnit && ownUnit !== volumeUnitOf(max) ? ` ${ownUnit}` : '';
  return t('Dashboard.Plan.left', { left: `**${number}**${unitText}`, max });
}

/** Returns a text such as "expires in 3 days". From the day before the end, it counts hours and minutes. */
export function expiresInText(end?: number | null) {
  if (end == null) return undefined;
  const days = getDaysLeftBeforeDate(end);
  return t('expiredIn', { value: days > 1 ? `${days} ${t('days')}` : getHoursLeftBeforeDate(end) });
}

/** Returns "expires in 3 days", "expires tomorrow" or "expires today". */
export const expiryDayText = (end?: number | null) =>
  end == null ? undefined : t('Dashboard.RoamingFrame.expires', { days: getDaysLeft(getDaysLeftBeforeDate(end)) });

/** Returns the name of a catalogue code, or undefined if the texts have none. */
export function catalogNameOf(code: string) {
  const key = `catalog.catalogName.${code}`;
  return has(key) ? t(key) : undefined;
}

/** Returns the bucket's name, or "data" if the texts have none, but never the code. "OT_" marks a one-time add-on. */
export const bucketNameOf = (label: string) =>
  catalogNameOf(label) ?? catalogNameOf(label.replace(/^OT_/, '')) ?? t('catalog.catalogName.DATA_CREDIT');

export const usedUpNote = ({ currentValue }: Bucket) =>
  currentValue === 0 ? t('Dashboard.RoamingFrame.inactive') : undefined;

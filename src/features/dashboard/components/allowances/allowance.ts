import type { ImageSourcePropType } from 'react-native';

import { AppConfig } from '@/config';
import { has, t } from '@/i18n';
import type { Fill, GlyphName } from '@/kit';
import type { UsageBucket } from '@/platform';
import { getDaysLeft, getDaysLeftBeforeDate, getHoursLeftBeforeDate } from '@/services/format/days';
import { formatValue, type Quantity } from '@/services/format/formatValue';

/** What one row says about a bucket, whichever card it stands in. */
export interface Allowance {
  readonly picture: { glyph: GlyphName; fill?: Fill } | { image: ImageSourcePropType };
  readonly title: string;
  /** What is left. The number that counts stands between "**". */
  readonly amount?: string;
  /** The share left, in percent. Without it the row has no bar. */
  readonly progress?: number;
  /** The line can't use it at present. */
  readonly isOff?: boolean;
  readonly note?: string;
  readonly expiry?: string;
}

export type Bucket = Pick<UsageBucket, 'label'> & Partial<UsageBucket>;

/** A bucket's numbers. Its maximum is a number, a number as text, another text ("UNL"), or missing. */
interface Measure {
  readonly unit?: string | null;
  readonly current: number;
  readonly maxValue: Quantity;
  /** Only where `maxValue` reads as a number. */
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

/** "**52** / 70 GB left". Nothing without a maximum. */
export function leftText({ unit, current, maxValue }: Measure, decimals: Decimals = {}) {
  if (maxValue == null || maxValue === '') return undefined;
  // As a text, 0 is a number like any other to the formatters.
  const left = String(Math.max(0, current));
  const precision = decimals.left ?? 1;
  const max = String(formatValue(maxValue, unit, { precision: decimals.max }));
  const number = formatValue(left, unit, { short: true, precision });
  // Half a gigabyte of 70 must not read "512 / 70 GB".
  const ownUnit = number === '0' ? undefined : volumeUnitOf(formatValue(left, unit, { precision }));
  const unitText = ownUnit && ownUnit !== volumeUnitOf(max) ? ` ${ownUnit}` : '';
  return t('Dashboard.Plan.left', { left: `**${number}**${unitText}`, max });
}

/** "expires in 3 days"; from the day before the end on, in hours and minutes. */
export function expiresInText(end?: number | null) {
  if (end == null) return undefined;
  const days = getDaysLeftBeforeDate(end);
  return t('expiredIn', { value: days > 1 ? `${days} ${t('days')}` : getHoursLeftBeforeDate(end) });
}

/** "expires in 3 days", "expires tomorrow", "expires today". */
export const expiryDayText = (end?: number | null) =>
  end == null ? undefined : t('Dashboard.RoamingFrame.expires', { days: getDaysLeft(getDaysLeftBeforeDate(end)) });

/** The catalogue's name for a code, where the texts have one. */
export function catalogNameOf(code: string) {
  const key = `catalog.catalogName.${code}`;
  return has(key) ? t(key) : undefined;
}

/** A bucket that the texts don't know is plain data to the customer, never its code. "OT_" marks a one-time add-on. */
export const bucketNameOf = (label: string) =>
  catalogNameOf(label) ?? catalogNameOf(label.replace(/^OT_/, '')) ?? t('catalog.catalogName.DATA_CREDIT');

export const usedUpNote = ({ currentValue }: Bucket) =>
  currentValue === 0 ? t('Dashboard.RoamingFrame.inactive') : undefined;

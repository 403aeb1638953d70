/*
 * Turns a usage bucket into the description of one allowance row. The kind, taken from the label,
 * picks the picture and decides whether the bucket is treated as a reward or as unlimited data. A
 * line that is off gets its row before anything is measured.
 */
import { currentTheme, getCatalogStyle } from '@/config/themes';
import { t } from '@/i18n';
import { getImageIcon } from '@/kit';
import { formatValue } from '@/services/format/formatValue';

import {
  bucketNameOf,
  expiresInText,
  leftText,
  measureOf,
  shareLeft,
  type Allowance,
  type Bucket,
} from '../allowances/allowance';
import { kindOf } from './placeUsages';

function pictureOf(kind: string, label: string): Allowance['picture'] {
  // A kind without its own catalogue entry gets an image chosen by the full label.
  if (!Object.hasOwn(currentTheme.catalog, kind)) return { image: getImageIcon(label) };
  const { icon, iconBackground } = getCatalogStyle(kind, currentTheme);
  return { glyph: icon, fill: iconBackground };
}

/** Describes one of the plan's allowances. Without numbers if the line is suspended or off. */
export function usageRow(usage: Bucket, isOff: boolean): Allowance {
  const { label, maxValue, endDateTime } = usage;
  // "UNL" is treated as data, so it shares the data picture and can pass the unlimited check
  // below.
  const kind = kindOf(label) === 'UNL' ? 'DATA' : kindOf(label);
  const isReward = kind === 'REWARD';
  const row = {
    picture: pictureOf(kind, label),
    title: bucketNameOf(label),
    expiry: isReward ? expiresInText(endDateTime) : undefined,
  };
  if (isOff) return { ...row, isOff, progress: 100 };

  // An unlimited bucket counts down from 0.
  const isUnlimited = kind === 'DATA' && maxValue === 'infinity';
  const measure = measureOf(isUnlimited ? { ...usage, maxValue: 0 } : usage);
  const { unit, current, maximum } = measure;
  // With a maximum of 0, a current value of -300 means 300 used. A current value above the maximum
  // counts as 0 used, not as a negative amount.
  const used = maximum === undefined ? 0 : Math.max(0, maximum - current);
  const tellsUsed = !isReward && unit !== 'VALIDITY' && (used > 0 || isUnlimited);
  return {
    ...row,
    amount: isUnlimited ? `**${t('unlimitedData.unlimited')}**` : leftText(measure),
    progress: shareLeft(measure),
    note: tellsUsed ? t('used', { value: formatValue(used, unit, { precision: 1 }) }) : undefined,
  };
}

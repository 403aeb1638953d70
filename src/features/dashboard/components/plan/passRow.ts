import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';
import type { UsageBucket } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { unbroken } from '@/services/format/texts';

import { bucketNameOf, expiresInText, leftText, measureOf, shareLeft, type Allowance } from '../allowances/allowance';

/** If `maxValue` is the text "0", the slot is free. With the number 0 it is an ordinary pass. */
export const isEmptySlot = ({ maxValue }: UsageBucket) => maxValue === '0';

/** Describes a power pass, or the birthday reward. */
export function passRow(pass: UsageBucket, isSuspended: boolean): Allowance {
  const measure = measureOf(pass);
  const { gradient } = currentTheme;
  const row = { progress: shareLeft(measure), isOff: isSuspended, expiry: expiresInText(pass.endDateTime) };

  if (pass.label === 'REWARD_DATA_CREDIT') {
    return {
      ...row,
      picture: { glyph: 'birthday', fill: gradient.pastelBlue },
      title: bucketNameOf(pass.label),
      amount: leftText(measure, { left: 2, max: 1 }),
    };
  }
  // A title that needs two lines breaks before the size, not inside it.
  const size = unbroken(String(formatValue(pass.maxValue, measure.unit, { precision: 1 }) ?? ''));
  return {
    ...row,
    picture: { glyph: 'power-pass', fill: gradient.ombrelBlue },
    title: `${t('Sachet.powerPass')} ${size}`.trim(),
    amount: leftText(measure, { max: 1 }),
  };
}

import { currentTheme } from '@/config/themes';
import { dayjs, t } from '@/i18n';
import { platformNow } from '@/platform';
import { getDaysLeft, phoneDaysLeft } from '@/services/format/days';

import type { RoamingPackageUsage } from '../../state';
import {
  catalogNameOf,
  expiryDayText,
  leftText,
  measureOf,
  shareLeft,
  usedUpNote,
  type Allowance,
} from '../allowances/allowance';
import { formatValue } from './formatValue';

/** Returns "in 3 days", "tomorrow at 09:30 PM" or "in 5h 03m": more exact as the end comes nearer. */
export function formatExpiry(end?: number | null): string {
  const seconds = end == null ? 0 : (end - platformNow()) / 1000;
  if (end == null || seconds < 1) return getDaysLeft(0);

  const days = phoneDaysLeft(end);
  if (days === 0) return `${t('in')} ${formatValue(seconds)}`;
  if (days === 1) return `${getDaysLeft(1)} ${t('at')} ${dayjs(end).locale('en').format('hh:mm A')}`;
  return getDaysLeft(days);
}

function titleOf({ zone, label }: RoamingPackageUsage) {
  const letter = /ZONE(.)/.exec(zone)?.[1];
  if (letter) return t('RoamingOffer.zonePassAlternative', { zone: letter });
  // "RLH2_7" is the pass "RLH2" for seven days.
  return catalogNameOf(label) ?? catalogNameOf(label.replace(/_\d+$/, '')) ?? t('RoamingOffer.title');
}

/** Describes a roaming pass. It has no amount and no bar until the customer is abroad. */
export function roamingRow(pass: RoamingPackageUsage, isOff: boolean): Allowance {
  const { status, endDateTime: end, usages } = pass;
  const [bucket] = usages;
  const row = { picture: { image: currentTheme.roamingYellow }, title: titleOf(pass), isOff };

  if (status === 'PENDING_ROAMING') {
    return {
      ...row,
      note: usedUpNote(bucket) ?? t('Dashboard.RoamingFrame.waiting'),
      expiry: expiryDayText(end),
    };
  }
  const measure = measureOf(bucket);
  return {
    ...row,
    amount: leftText(measure),
    progress: shareLeft(measure),
    note: usedUpNote(bucket),
    expiry: end == null ? undefined : t('Dashboard.RoamingFrame.expires', { days: formatExpiry(end) }),
  };
}

import { dayjs, has, t } from '@/i18n';
import { platformNow } from '@/platform';

export function statusTextOf(status: string) {
  const key = `HelpCenter.myIssueReports.status.${status}`;
  return status && has(key) ? t(key) : status;
}

/**
 * Writes a time within the past week in words, and an earlier one as a date. The date library can do that only in
 * English.
 */
export function sentAtOf(createdAt: string | undefined, now = dayjs(platformNow())) {
  const moment = dayjs(createdAt ?? '');
  if (!moment.isValid()) return '';
  const time = moment.format('LT');
  const daysAgo = Math.round(now.startOf('day').diff(moment.startOf('day'), 'day', true));
  if (daysAgo === 0) return t('HelpCenter.sentToday', { time });
  if (daysAgo === 1) return t('HelpCenter.sentYesterday', { time });
  return daysAgo > 1 && daysAgo < 7 ? `${moment.format('dddd')}, ${time}` : moment.format('ll');
}

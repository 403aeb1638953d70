import { dayjs, t, type DateInput } from '@/i18n';
import { getDaysLeft, getDaysLeftBeforeDate, getRenewalDate, phoneDaysLeft } from '@/services/format/days';

export interface FutureStatus {
  /** Calendar days until the renewal or the end. Null without a date. */
  readonly days: number | null;
  readonly hasNextPlan: boolean;
  readonly isLineOFF: boolean;
  /** True if the auto-renewal is on. */
  readonly isModeOn: boolean;
  /** True if a date follows this text, not a number of days. */
  readonly absolute?: boolean;
  /** True if the next cycle is already paid. */
  readonly refreshes?: boolean;
}

/** Formats a time of day, which is in English in every language. */
const inEnglish = (date: DateInput, pattern: string) => dayjs(date).locale('en').format(pattern);

const timeOf = (date: DateInput) => inEnglish(date, 'h.mma');

/** Returns what will happen to the plan: "Renews in", "Changes", "Line ends in". */
export function getFutureStatusText({ days, absolute = true, ...line }: FutureStatus) {
  // Only a number of days can follow an "in".
  const countsDays = days !== null && days > 1 && !absolute;
  if (line.isLineOFF) return t(`Dashboard.PlanRenewal.${countsDays ? 'lineTerminationIn' : 'lineTermination'}`);
  if (!line.isModeOn) return t(countsDays ? 'stopsIn' : 'stops');
  if (line.refreshes) return t(countsDays ? 'refreshesIn' : 'refreshes');
  if (line.hasNextPlan) return t(countsDays ? 'changesIn' : 'changes');
  return t(countsDays ? 'renewsIn' : 'renews');
}

/** Returns "on 5 March 2025", or from the day before "at 11.59pm". */
export function getFutureStatusDate(date: DateInput, short = false, absolute = true) {
  const isDaysAway = getDaysLeftBeforeDate(date) > 1;
  if (short) return isDaysAway && absolute ? getRenewalDate(date) : timeOf(date);
  return isDaysAway ? `${t('on')} ${getRenewalDate(date)}` : `${t('at')} ${timeOf(date)}`;
}

/** Returns "5 March 2025 at 11:59 PM", in the phone's time zone. */
export const getFutureStatusDateTime = (date: DateInput) =>
  `${dayjs(date).format('D MMMM YYYY')} ${t('at')} ${inEnglish(date, 'h:mm A')}`;

/** Returns "**12 days** at 11.59pm", "**05 March 2025** at 11.59pm" or "**tomorrow** at 8.00am". */
export function renewalMomentText(date: DateInput, showRemainingDay: boolean) {
  const days = phoneDaysLeft(date);
  const day = days > 1 && !showRemainingDay ? dayjs(date).format('DD MMMM YYYY') : getDaysLeft(days, true);
  return `**${day}** ${t('at')} ${timeOf(date)}`;
}

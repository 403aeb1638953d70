import { dayjs, t } from '@/i18n';

import { findActiveCelebration } from './activeCelebration';

/** Epoch milliseconds, read in the phone's own time zone. */
type BirthDate = number | null | undefined;

export const isBirthdayMonth = (birthDate?: BirthDate) =>
  birthDate != null && dayjs(birthDate).month() === dayjs().month();

export const isBirthdayDate = (birthDate?: BirthDate) =>
  isBirthdayMonth(birthDate) && dayjs(birthDate).date() === dayjs().date();

function partOfDay() {
  const time = dayjs().format('HH:mm');
  if (time < '11:59') return 'morning';
  return time < '16:59' ? 'afternoon' : 'evening';
}

/** `withComma` is for a greeting that the customer's name follows. */
export function formatGreetings(birthDate?: BirthDate, withComma = false) {
  if (isBirthdayMonth(birthDate)) return t('greetings.birthday');
  const title = findActiveCelebration()?.title;
  if (title?.trim()) return title;
  return withComma ? t(`greetings.${partOfDay()}`).replace('!', ',') : t('greetings.connected');
}

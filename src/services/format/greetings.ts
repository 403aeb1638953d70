import { dayjs, t } from '@/i18n';
import { operatorDay } from '@/platform';

import { findActiveCelebration } from './activeCelebration';

/** Midnight of the birthday in UTC. `operatorDay()` has the same form. */
type BirthDate = number | null | undefined;

/** Returns 0 in the month of birth, and at most 11. */
export const monthsToBirthday = (birthDate: number) =>
  (new Date(birthDate).getUTCMonth() - new Date(operatorDay()).getUTCMonth() + 12) % 12;

export const isBirthdayMonth = (birthDate?: BirthDate) => birthDate != null && monthsToBirthday(birthDate) === 0;

export const isBirthdayDate = (birthDate?: BirthDate) =>
  birthDate != null &&
  isBirthdayMonth(birthDate) &&
  new Date(birthDate).getUTCDate() === new Date(operatorDay()).getUTCDate();

function partOfDay() {
  const time = dayjs().format('HH:mm');
  if (time < '11:59') return 'morning';
  return time < '16:59' ? 'afternoon' : 'evening';
}

/** Set `withComma` if the customer's name follows the greeting. */
export function formatGreetings(birthDate?: BirthDate, withComma = false) {
  if (isBirthdayMonth(birthDate)) return t('greetings.birthday');
  const title = findActiveCelebration()?.title;
  if (title?.trim()) return title;
  return withComma ? t(`greetings.${partOfDay()}`).replace('!', ',') : t('greetings.connected');
}

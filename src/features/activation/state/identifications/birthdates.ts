// A birth date is a calendar day, stored as its midnight in UTC. Texts are split by hand, because `Date` reads them
// differently on each system.

import { operatorDay } from '@/platform';

/** Returns undefined for a day that doesn't exist, such as 31 February. */
function dayOf(year: number, month: number, day: number) {
  const date = new Date(Date.UTC(year, month - 1, day));
  const isReal = date.getUTCFullYear() === year && date.getUTCMonth() === month - 1 && date.getUTCDate() === day;
  return isReal ? date.getTime() : undefined;
}

const partsOf = (text: string) => /^(\d\d?)\/(\d\d?)\/(\d{4})$/.exec(text)?.slice(1).map(Number) ?? [];

function digitsOf(birthdate: number) {
  const [year, month, day] = new Date(birthdate).toISOString().split(/[-T]/);
  return { year, month, day };
}

/** The platform returns the date on a document as MM/DD/YYYY. */
export function readScannedDate(text: string) {
  const [month = NaN, day = NaN, year = NaN] = partsOf(text);
  return dayOf(year, month, day);
}

export function writeScannedDate(birthdate: number) {
  const { year, month, day } = digitsOf(birthdate);
  return `${month}/${day}/${year}`;
}

/** Customers type DD/MM/YYYY. */
export function readTypedDate(text: string) {
  const [day = NaN, month = NaN, year = NaN] = partsOf(text);
  return dayOf(year, month, day);
}

export function writeTypedDate(birthdate: number) {
  const { year, month, day } = digitsOf(birthdate);
  return `${day}/${month}/${year}`;
}

const LAST_YEAR_OF_THIS_CENTURY = 68;

/** An identity card's number begins with its holder's birth date, as YYMMDD. */
export function birthdateInIdNumber(idNumber: string) {
  const [shortYear = NaN, month = NaN, day = NaN] = /^(\d\d)(\d\d)(\d\d)/.exec(idNumber)?.slice(1).map(Number) ?? [];
  const year = shortYear + (shortYear <= LAST_YEAR_OF_THIS_CENTURY ? 2000 : 1900);
  return dayOf(Date.UTC(year, month - 1, day) > operatorDay() ? year - 100 : year, month, day);
}

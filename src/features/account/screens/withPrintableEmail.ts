import { withPlainCharacters } from '@/services/format/texts';

/** Invisible too, but some scripts need them, so other fields keep them. */
const JOINERS = /[\u200c\u200d]/g;

/** Removes invisible characters and the spaces around the address. Keyboards and pasted texts often add some. */
export const printableEmail = (typed: string) => withPlainCharacters(typed).replace(JOINERS, '').trim();

export const withPrintableEmail = <Values extends { email: string }>(values: Values): Values => ({
  ...values,
  email: printableEmail(values.email),
});

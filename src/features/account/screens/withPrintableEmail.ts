import { withPlainCharacters } from '@/services/format/texts';

/** Removes invisible characters and the spaces around the address. Keyboards and pasted texts often add some. */
export const printableEmail = (typed: string) => withPlainCharacters(typed).trim();

export const withPrintableEmail = <Values extends { email: string }>(values: Values): Values => ({
  ...values,
  email: printableEmail(values.email),
});

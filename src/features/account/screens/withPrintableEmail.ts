import { FormatService } from '@/services/format';

/** Removes invisible characters from the address. A pasted one often contains some. */
export const withPrintableEmail = <Values extends { email: string }>(values: Values): Values => ({
  ...values,
  email: FormatService.formatNonPrintableCharacter(values.email),
});

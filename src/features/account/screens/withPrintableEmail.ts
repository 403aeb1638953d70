import { FormatService } from '@/services/format';

/** A pasted address often brings characters along that nobody sees. */
export const withPrintableEmail = <Values extends { email: string }>(values: Values): Values => ({
  ...values,
  email: FormatService.formatNonPrintableCharacter(values.email),
});

import { FormatService } from '@/services/format';

import type { Credentials } from '../state';

/** A pasted address often brings characters along that nobody sees. */
export const withPrintableEmail = (values: Credentials): Credentials => ({
  ...values,
  email: FormatService.formatNonPrintableCharacter(values.email),
});

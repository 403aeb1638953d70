import { t } from '@/i18n';
import { nationalNumberOf } from '@/services/format/digits';
import { ValidationService } from '@/services/validation';

/** Returns why the typed text isn't the line's number, or false if it is. Accepts any usual way to write a number. */
export function typedNumberProblem(typed: string, number: string | null | undefined) {
  const written = nationalNumberOf(typed);
  return (
    ValidationService.validatePhoneNumber(written) || (written !== number && t('Dashboard.LineTermination.errorMsg'))
  );
}

import { t } from '@/i18n';
import { nationalNumberOf } from '@/services/format/digits';
import { ValidationService } from '@/services/validation';

/** Why what was typed doesn't confirm the line; false when it does, in whatever form the number was written. */
export function typedNumberProblem(typed: string, number: string | null | undefined) {
  const written = nationalNumberOf(typed);
  return (
    ValidationService.validatePhoneNumber(written) || (written !== number && t('Dashboard.LineTermination.errorMsg'))
  );
}

import { t } from '@/i18n';
import { digitsOf } from '@/services/format/digits';
import { ValidationService } from '@/services/validation';

/** Why what was typed doesn't confirm the line; false when it does. Numbers are compared in their national form. */
export const typedNumberProblem = (typed: string, number: string | null | undefined) =>
  ValidationService.validatePhoneNumber(typed) ||
  (digitsOf(typed) !== number && t('Dashboard.LineTermination.errorMsg'));

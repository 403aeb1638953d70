import type { OrderAnswer } from '@/platform';

const emailUsed = { EMAIL_ALREADY_USED: 'emailUsed', LOGIN_ALREADY_EXISTS: 'emailUsed' } as const;

/** The error codes that each step expects. If an answer contains several, the first one in this list counts. */
const refusals = {
  create: {
    ...emailUsed,
    PASSWORD_STRENGTH_TOO_LOW: 'weakPassword',
    BAD_EMAIL_VALIDATION_CODE: 'codeMailed',
    BAD_ORDER_VALIDATION_CODE: 'codeMailed',
  },
  code: { ...emailUsed, BAD_EMAIL_VALIDATION_CODE: 'wrongCode', BAD_ORDER_VALIDATION_CODE: 'tooManyCodes' },
  resend: { ...emailUsed, BAD_EMAIL_VALIDATION_CODE: 'codeMailed' },
} as const;

type RegistrationStep = keyof typeof refusals;

type RegistrationOutcome =
  'accepted' | 'failed' | 'emailUsed' | 'weakPassword' | 'codeMailed' | 'wrongCode' | 'tooManyCodes';

export function registrationOutcome(step: RegistrationStep, answer: OrderAnswer): RegistrationOutcome {
  const codes = answer?.errorCodeList;
  if (!codes) return 'failed';
  if (codes.length === 0) return answer.status === 'VALIDATED' ? 'accepted' : 'failed';
  return Object.entries(refusals[step]).find(([code]) => codes.includes(code))?.[1] ?? 'failed';
}

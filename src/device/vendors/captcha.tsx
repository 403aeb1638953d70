import { orElse } from '../outcomes';
import { recordCall } from '../standIns/preview';
import { rehearse } from '../standIns/rehearsal';

export interface CaptchaRequest {
  siteKey: string;
  /** The address for which the site key was issued. */
  baseUrl?: string;
  language: string;
}

export interface Captcha {
  /** Shows the captcha. Resolves with the token, or with "cancel", "expired" or "error". Never rejects. */
  show: (request: CaptchaRequest) => Promise<string>;
}

async function rehearseCheck(language: string) {
  const answer = await rehearse('captcha', { language });
  return typeof answer === 'string' ? answer : 'cancel';
}

export const captcha: Captcha = {
  show: request => orElse('error', () => recordCall('captcha.show', [request], () => rehearseCheck(request.language))),
};

import { useEffect, useRef, useState } from 'react';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { captcha } from '@/device/vendors/captcha';
import { t, translator } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { Toast } from '@/services/toast';

const FAILURES = ['cancel', 'expired', 'error'];
const PAUSE_AFTER_TOKEN = 1500;

/** Puts the captcha, where the build has one, in front of `submit`. Its token goes nowhere: it only opens the gate. */
export function useCaptchaGate(submit: () => void) {
  const [step, setStep] = useState<'closed' | 'asking' | 'solved'>('closed');
  const latestSubmit = useRef(submit);
  useEffect(() => {
    latestSubmit.current = submit;
  });

  useEffect(() => {
    if (step !== 'solved') return;
    const timer = setTimeout(() => {
      setStep('closed');
      trackAnalyticsEvent('captcha_success');
      latestSubmit.current();
    }, PAUSE_AFTER_TOKEN);
    return () => clearTimeout(timer);
  }, [step]);

  async function pass() {
    const siteKey = AppConfig.CAPTCHA_SITE_KEY;
    if (!platform.isPhone || AppConfig.bypassCaptcha || !siteKey) return submit();
    setStep('asking');
    const answer = await captcha.show({ siteKey, baseUrl: AppConfig.BASE_URL, language: translator.locale });
    const hasFailed = FAILURES.includes(answer);
    if (hasFailed) trackAnalyticsEvent('captcha_failed');
    if (answer === 'error') Toast.showError(t('error.captchaFailed'));
    setStep(hasFailed ? 'closed' : 'solved');
  }

  return { isChecking: step !== 'closed', pass };
}

import { useState } from 'react';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { captcha } from '@/device/vendors/captcha';
import { t, translator } from '@/i18n';
import { trackAnalyticsEvent } from '@/services/analytics';
import { Toast } from '@/services/toast';

const FAILURES = ['cancel', 'expired', 'error'];

/**
 * Shows the captcha before it calls `submit`, if the build has a captcha. Its token isn't sent to the platform: only
 * the solved captcha counts.
 */
export function useCaptchaGate(submit: () => void) {
  const [isChecking, setChecking] = useState(false);

  async function pass() {
    const siteKey = AppConfig.CAPTCHA_SITE_KEY;
    if (!platform.isPhone || AppConfig.bypassCaptcha || !siteKey) return submit();
    setChecking(true);
    const answer = await captcha.show({ siteKey, baseUrl: AppConfig.BASE_URL, language: translator.locale });
    setChecking(false);
    const hasFailed = FAILURES.includes(answer);
    trackAnalyticsEvent(hasFailed ? 'captcha_failed' : 'captcha_success');
    if (answer === 'error') Toast.showError(t('error.captchaFailed'));
    if (!hasFailed) submit();
  }

  return { isChecking, pass };
}

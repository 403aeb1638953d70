import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';
import { flushPersistedState } from '@/services/store';

/** Each name is in its own language, so that customers can read theirs. */
export const languages = [
  { label: 'English', value: 'en' },
  { label: 'Bahasa Malaysia', value: 'ms' },
] as const;

/**
 * A new language restarts the app, so this asks the customer first. If the device can't store the language, the app
 * changes it without a restart, and there is nothing to ask.
 */
export async function confirmRestart() {
  if (!(await flushPersistedState())) return true;
  const answer = await dialog.show({
    title: t('Dashboard.LanguageSelector.confirmationAlert.title'),
    text: t('Dashboard.LanguageSelector.confirmationAlert.message'),
    buttons: [t('cancel'), t('ok')],
    isDismissable: true,
  });
  return answer === t('ok');
}

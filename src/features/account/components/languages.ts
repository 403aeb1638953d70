import { dialog } from '@/device/phone/dialog';
import { t } from '@/i18n';
import { flushPersistedState } from '@/services/store';

/** Each in its own language, so that a person finds theirs whatever the app speaks. */
export const languages = [
  { label: 'English', value: 'en' },
  { label: 'Bahasa Malaysia', value: 'ms' },
] as const;

/** A new language restarts the app, unless nothing would keep it. So the customer is asked first. */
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

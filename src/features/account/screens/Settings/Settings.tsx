import { useEffect } from 'react';

import { AppConfig } from '@/config';
import { platform } from '@/config/platform';
import { appState } from '@/device/phone/appState';
import { t } from '@/i18n';
import { ListSelection } from '@/kit';
import { navigate } from '@/services/navigation';
import { openWebPage } from '@/services/openWebPage';

import { SettingsPage } from './SettingsPage';
import { useNotificationPermission } from './useNotificationPermission';

export function Settings() {
  const { isGranted, read, change } = useNotificationPermission();

  // The customer changes the permission in the system's settings, so read it again when she comes back.
  useEffect(
    () =>
      appState.subscribe(status => {
        if (status === 'active') read();
      }),
    [read],
  );

  return (
    <SettingsPage>
      {platform.isPhone && (
        <ListSelection toggle title={t('account.pushNotification')} value={isGranted} onPress={change} />
      )}
      <ListSelection title={t('security')} onPress={() => navigate('changePassword')} />
      <ListSelection title={t('languageSelectorTitle')} onPress={() => navigate('languageSelector')} />
      <ListSelection
        title={t('account.privacyPolicy')}
        onPress={() => void openWebPage(AppConfig.PRIVACY_NOTICE_URL)}
      />
      <ListSelection title={t('deleteAccount.title')} onPress={() => navigate('deleteAccount')} />
    </SettingsPage>
  );
}

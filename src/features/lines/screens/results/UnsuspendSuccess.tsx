import { currentTheme } from '@/config/themes';
import { t } from '@/i18n';

import { LineResultPage } from '../../components';

export function UnsuspendSuccess() {
  return (
    <LineResultPage
      pageTitle={t('Dashboard.Unsuspension.title')}
      successImage={currentTheme.unsuspendSuccessImage}
      successTitle={t('congratulation')}
      successText={t('Dashboard.Unsuspension.successTitle')}
      confirmButtonText={t('backToHome')}
    />
  );
}

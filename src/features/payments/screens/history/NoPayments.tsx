import { t } from '@/i18n';
import { Notice, StatusEmblem } from '@/kit';

export const NoPayments = () => (
  <Notice visual={<StatusEmblem status="failed" />} title={t('oops')} text={t('Dashboard.Payments.noPaymentHistory')} />
);

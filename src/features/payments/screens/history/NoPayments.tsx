import { t } from '@/i18n';

import { EmptyNotice } from '../../components/EmptyNotice';

export const NoPayments = () => <EmptyNotice title={t('oops')} text={t('Dashboard.Payments.noPaymentHistory')} />;

import { t } from '@/i18n';
import { Notice, StatusEmblem } from '@/kit';

export const NoPayments = ({ text }: { text: string }) => (
  <Notice visual={<StatusEmblem status="failed" />} title={t('oops')} text={text} />
);

import { t } from '@/i18n';
import type { TopUpOffer } from '@/platform';
import { formatValue } from '@/services/format/formatValue';

/** "60 mins Voice and 50 SMS". */
export function formatSelectedIDDPlan(offers: readonly TopUpOffer[]) {
  let calls: string | undefined;
  let texts: string | undefined;
  for (const { name, characteristic } of offers) {
    if (!characteristic?.value) continue;
    if (name.includes('IDDSMS')) texts = formatValue(characteristic.value, 'SMS');
    else calls = `${formatValue(characteristic.value, characteristic.unit)} ${t('catalog.VOICE_CREDIT')}`;
  }
  return [calls, texts].filter(Boolean).join(` ${t('and')} `) || '-';
}

import { has, t } from '@/i18n';
import { formatValue } from '@/services/format/formatValue';
import { priceText } from '@/services/format/prices';

import type { Promotion } from './promotion';

/** Returns a text such as "RM2.5 OFF". Vouchers show a plain number, not a price with two decimals. */
export const amountOff = (cents: number) => `${t('vouchers.rm')}${cents / 100} ${t('vouchers.off')}`;

function getPromoUnitType(creditName: string) {
  const kind = creditName.replace('_DATA', '').replace('_CREDIT', '');
  if (kind === 'SMS') return '';
  return kind.includes('VOICE') ? 'DURATION' : 'VOLUME';
}

function describeCredit([name, quantity]: [string, string | undefined]) {
  const key = `catalog.${name}_DETAIL`;
  const value = formatValue(quantity, getPromoUnitType(name));
  return has(key) ? t(key, { value }) : String(value);
}

export function describePromotion({ code, amount, voucher }: Promotion) {
  const ownText = `promotion.promoCode.${code}`;
  if (code && has(ownText)) return t(ownText);
  if (!voucher) return t('promotion.promolabel.amount', { amount: priceText(amount) });

  const credits = Object.entries(voucher.characteristics ?? {})
    .filter(([name]) => name.includes('_CREDIT'))
    .map(describeCredit);
  const [firstpromo, secondpromo, thirdpromo] = credits;
  switch (credits.length) {
    case 0:
      return t('promotion.promolabel.default') + amountOff(amount);
    case 1:
      return t('promotion.promolabel.single', { promo: firstpromo });
    case 2:
      return t('promotion.promolabel.double', { firstpromo, secondpromo });
    case 3:
      return t('promotion.promolabel.triple', { firstpromo, secondpromo, thirdpromo });
    default:
      return t('promotion.promolabel.more', { value: credits.map(credit => `- ${credit}\n`).join('') });
  }
}

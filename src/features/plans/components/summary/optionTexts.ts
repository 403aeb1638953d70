import { has, t } from '@/i18n';
import { formatValue } from '@/services/format/formatValue';
import { getFormatted5gFreePass } from '@/services/format/options';

import { isUnlimitedData, realCharacteristicOf, type ChosenOption } from '../../state';

/** An option, a plan's own allowance, or the placeholder for an allowance that isn't chosen. */
export type SummaryEntry = Partial<ChosenOption>;

/** Returns the name of an add-on. Without a text for it, returns its code, as each row of a bill needs a name. */
export function getServiceOptionName({ name = '', characteristic }: SummaryEntry) {
  const key = `catalog.${name}`;
  const value = characteristic ? formatValue(characteristic.value, characteristic.unit) : '';
  return has(key) ? t(key, { value }) : name;
}

export function creditLabel(type = '') {
  const key = `catalog.${type}_CREDIT`;
  return has(key) ? t(key) : type;
}

function amountText(entry: SummaryEntry, freeData: string | null = null) {
  const { value = '', unit } = realCharacteristicOf(entry) ?? {};
  const wordKey = `VALUE_${value}`;
  if (Number.isNaN(Number(value))) return has(wordKey) ? t(wordKey) : value;
  return formatValue(String(Number(value) + Number(freeData)), entry.type === 'SMS' ? 'SMS' : unit);
}

const isSpeed = (entry: SummaryEntry) => entry.type === 'DATA' && isUnlimitedData(entry);

/** Returns the amount that a plan's allowance gives. Data includes the free 5G data found in `others`. */
export function planAllowanceText(entry: SummaryEntry, others: readonly SummaryEntry[]) {
  if (!isSpeed(entry)) return amountText(entry, entry.type === 'DATA' ? getFormatted5gFreePass(others).value : null);
  const asSold = Number(entry.characteristic?.value) === 3 ? 'planSlider.3mbps' : 'planSlider.6mbps';
  return t('catalog.SPEED_CREDIT_DETAIL', { value: t(asSold) });
}

export function topUpAllowanceText(entry: SummaryEntry) {
  if (entry.displayLabel) return entry.displayLabel;
  if (!isSpeed(entry)) return amountText(entry);
  return t('catalog.SPEED_CREDIT_DETAIL', { value: formatValue(entry.characteristic?.value, 'SPEED') });
}

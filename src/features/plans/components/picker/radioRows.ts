/*
 * Decides which options a picker shows, how each row is titled, and how a press changes the
 * selection. Much of this is read from the option's code: one set of parsers finds sizes and text
 * counts, and filtering, sorting, titles and the pressed option all build on it. Nothing is stored
 * here; a press yields lists to add and to remove, which the caller applies.
 */
import { t } from '@/i18n';
import type { CatalogOption } from '@/platform';
import { formatValue } from '@/services/format/formatValue';

import { is5gPass, optionOfType, type ChosenOption } from '../../state';

/** Gets the options that a press adds to the selection, and those that it removes. */
export type OnSelect<Option> = (toAdd: readonly Option[], toRemove: readonly Option[]) => void;

const GB_PER_UNIT: Readonly<Record<string, number>> = { TB: 1024, GB: 1, MB: 1 / 1024 };
const DATA_UNITS = ['STRING', 'GB', 'MB', 'TB', 'VOLUME'];
const SMS_UNITS = ['NUMBER', 'SMS'];

/**
 * Needs the digits right after "DATA_" and the unit right after the digits. OZDATA_5GB gives 5 and
 * GB, but OZDATA40GB and OZDATA_2_30GB give undefined. The unit is put in capitals to match the
 * keys of GB_PER_UNIT.
 */
function parseDataFromName(name: string) {
  const [, digits, unit] = /DATA_(\d+)(TB|GB|MB)/i.exec(name) ?? [];
  return digits && unit ? { qty: Number(digits), unit: unit.toUpperCase() } : undefined;
}

function parseDataSizeInGB({ name }: CatalogOption) {
  const size = parseDataFromName(name);
  return size && size.qty * (GB_PER_UNIT[size.unit] ?? 0);
}

const parseSmsFromName = (name: string) => /SMS_(\d+)/i.exec(name)?.[1];

const isSms = (type = '') => type === 'SMS' || type.includes('IDDSMS');
/**
 * Gives NaN for an option without a characteristic. NaN is not equal to 0, so such an option isn't
 * taken for an empty one and stays on offer.
 */
const amountOf = ({ characteristic }: CatalogOption) => Number(characteristic?.value);
const isFreeAndZero = (option: CatalogOption) => amountOf(option) === 0 && !option.price.taxIncludedAmount;
const dataLabel = ({ qty, unit }: { qty: number; unit: string }) => `${qty}${qty < 10 ? ' ' : ''}${unit}`;

/**
 * An option without any count gets the largest rank, because a NaN in the comparison would make
 * the order unreliable.
 */
function smsRank(option: CatalogOption) {
  const count = Number(parseSmsFromName(option.name) ?? amountOf(option));
  return Number.isNaN(count) ? Number.MAX_SAFE_INTEGER : count;
}

/**
 * Returns the options that get a row, in the order of the rows. Data options need a size of 1 GB or more in their code.
 */
export function visibleOptions<Option extends CatalogOption>(options: readonly Option[], unitType: string) {
  // The filter also makes a new array, so the sorts below, which work in place, leave the caller's
  // list alone.
  const offered = options.filter(option => !isFreeAndZero(option));
  if (isSms(unitType)) return offered.sort((a, b) => smsRank(a) - smsRank(b));
  if (unitType !== 'DATA') return offered;

  const sizeOf = (option: Option) => parseDataSizeInGB(option) ?? 0;
  return offered.filter(option => sizeOf(option) >= 1).sort((a, b) => sizeOf(a) - sizeOf(b));
}

/**
 * Returns undefined if the type or the code gives no title, and makeOptionTitle then falls back to
 * the characteristic.
 */
function titleByType(option: CatalogOption) {
  const { name, type } = option;
  const amount = amountOf(option);
  if (type === 'DATA') {
    const size = parseDataFromName(name);
    return /UPDATA|UNLIMITED/i.test(name) ? t('planSlider.unlimited') : size && dataLabel(size);
  }
  if (type === 'VOICE') {
    // Call amounts are in seconds: 24000 gives 400 minutes. The code is only read if the amount is
    // missing or zero.
    const minutes = amount > 0 ? String(Math.round(amount / 60)) : /VOICE_(\d+)/i.exec(name)?.[1];
    return minutes && `${minutes} ${t('time.mins')}`;
  }
  const count = isSms(type) && (parseSmsFromName(name) ?? (amount > 0 && amount));
  return count ? `${count} SMS` : undefined;
}

export function makeOptionTitle(option: CatalogOption) {
  const { characteristic } = option;
  const isNothing = !characteristic || amountOf(option) === 0;
  return titleByType(option) ?? (isNothing ? '-' : formatValue(characteristic.value, characteristic.unit));
}

interface Quantity {
  value: string;
  displayLabel: string;
  /** The first entry of `characteristics` with one of these units gets the quantity too. */
  units: readonly string[];
  /**
   * Replaces the unit as well. Without it the existing unit stays.
   */
  newUnit?: string;
}

function quantityInCode({ name, type }: CatalogOption): Quantity | undefined {
  const size = type === 'DATA' && parseDataFromName(name);
  if (size) return { value: String(size.qty), displayLabel: dataLabel(size), units: DATA_UNITS };
  const count = isSms(type) && parseSmsFromName(name);
  return count ? { value: count, displayLabel: `${count} SMS`, units: SMS_UNITS, newUnit: 'NUMBER' } : undefined;
}

/**
 * Replaces the catalogue's amount by the number in the code, in a copy. For OZDATA_5GB the value
 * 5242880 becomes "5" and the unit stays VOLUME, so the real amount must be read from
 * rawCharacteristic. An option without a quantity in its code is returned as it is.
 */
function withQuantityOfCode<Option extends CatalogOption>(option: Option): Option & ChosenOption {
  const quantity = quantityInCode(option);
  if (!quantity) return option;

  const { value, displayLabel, units, newUnit } = quantity;
  // Kept as an object and compared by identity below, so that one entry changes even if several
  // have a matching unit.
  const first = option.characteristics.find(({ unit }) => units.includes(unit ?? ''));
  return {
    ...option,
    uiNormalized: true,
    rawCharacteristic: option.characteristic,
    displayLabel,
    characteristic: { value, unit: newUnit ?? option.characteristic?.unit ?? null },
    characteristics: option.characteristics.map(entry =>
      entry === first ? { ...entry, value, unit: newUnit ?? entry.unit } : entry,
    ),
  };
}

/**
 * Returns what a press adds and removes. Another row replaces the current choice of this type. The chosen row is
 * removed, and data is removed together with its 5G pass.
 */
export function choiceAfterPress<Option extends CatalogOption>(
  pressed: Option,
  selected: readonly Option[],
  unitType: string,
): Parameters<OnSelect<Option>> {
  const current = optionOfType(selected, unitType);
  // Also covers an empty selection: current is then undefined and nothing is removed.
  if (current?.ouid !== pressed.ouid) return [[withQuantityOfCode(pressed)], current ? [current] : []];

  const pass = pressed.type === 'DATA' && selected.find(is5gPass);
  return [[], pass ? [current, pass] : [current]];
}

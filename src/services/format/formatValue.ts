import { AppConfig } from '@/config';
import { t } from '@/i18n';

/** The platform sends amounts as numbers and as texts. */
export type Quantity = number | string | null | undefined;

export interface ValueFormat {
  /** True for the number without its unit. Money always has two decimals then. */
  readonly short?: boolean;
  /** True for a volume without decimals. */
  readonly whole?: boolean;
  /** The number of decimals of a volume. */
  readonly precision?: number;
  /** The unit for a duration of zero. */
  readonly unit?: 's' | 'min';
}

const VOLUME_UNITS = ['KB', 'MB', 'GB', 'TB', 'PB', 'EB'];
const SMALLEST_VOLUME = 10;
const MINUTES_WITHOUT_SECONDS = 1000;

/** Rounds halves up, even if the binary fraction is slightly less than the half. */
function withDecimals(value: number, decimals: number) {
  const scale = 10 ** decimals;
  return (Math.round(Number((value * scale).toFixed(6))) / scale).toFixed(decimals);
}

/** Writes seconds as "1 min 30s". */
export function formatDuration(value: Quantity, { short, unit = 's' }: ValueFormat = {}): string {
  const seconds = Number(value ?? 0);
  if (seconds === 0) return short ? '0' : `0${unit.length > 1 ? ' ' : ''}${t(`time.${unit}`)}`;

  const minutes = Math.floor(seconds / 60);
  if (short) return String(minutes);
  if (minutes >= MINUTES_WITHOUT_SECONDS) return `${Math.round(seconds / 60)} ${t('time.mins')}`;

  const rest = seconds % 60;
  const minutesText = minutes === 0 ? '' : `${minutes} ${t(minutes < 2 ? 'time.min' : 'time.mins')}`;
  return rest === 0 ? minutesText : `${minutesText} ${Math.floor(rest)}${t('time.s')}`.trim();
}

/** Writes cents as "RM5.5". */
export function formatMonetary(value: Quantity, { short }: ValueFormat = {}): string {
  const amount = withDecimals(Number(value ?? 0) / 100, 2);
  return `${AppConfig.currency}${short ? amount : Number(amount)}`;
}

/** Writes kilobytes as "1.50 GB". Chooses the unit before it rounds, so slightly less than a gigabyte is "1024 MB". */
export function formatVolume(value: Quantity, { short, whole, precision = 2 }: ValueFormat = {}): string {
  const kilobytes = Number(value ?? 0);
  if (kilobytes < SMALLEST_VOLUME) return short ? '0' : '0 GB';

  const power = VOLUME_UNITS.findLastIndex((_, index) => 1024 ** index <= kilobytes);
  const amount = withDecimals(kilobytes / 1024 ** power, whole ? 0 : precision).replace(/\.0+$/, '');
  return short ? amount : `${amount} ${VOLUME_UNITS[power]}`;
}

export function formatSms(value: Quantity, { short }: ValueFormat = {}): string {
  const count = String(value || 0);
  return short ? count : `${count} ${t('catalog.SMS_CREDIT')}`;
}

const formatSpeed = (value: Quantity): string => (value ? `${value} Mbps` : '');

/** Writes a number of days. */
function formatValidity(value: Quantity, { short }: ValueFormat = {}): string {
  if (!value) return short ? '' : `0 ${t('catalog.VALIDITY_CREDIT')}`;
  return short ? String(value) : `${value} ${t('catalog.VALIDITY')}`;
}

const formatters = new Map<Quantity, (value: Quantity, format?: ValueFormat) => string>([
  ['DURATION', formatDuration],
  ['MONETARY', formatMonetary],
  ['VOLUME', formatVolume],
  ['SMS', formatSms],
  ['SPEED', formatSpeed],
  ['VALIDITY', formatValidity],
]);

/** `kind` is the platform's unit. Returns the value unchanged if it is no number, or if the kind is unknown. */
export function formatValue<Value extends Quantity>(value: Value, kind?: string | null, format?: ValueFormat) {
  const formatter = formatters.get(kind);
  return formatter && !Number.isNaN(Number(value)) ? formatter(value, format) : value;
}

/** The order matters: "HOTSPOTDATA" contains "DATA" too. */
const CHARACTERISTIC_TYPES = ['SMS', 'VOICE', 'HOTSPOTDATA', 'DATA', 'ROAMING'];

export const getCharacteristicType = (name: string) => CHARACTERISTIC_TYPES.find(type => name.includes(type)) ?? name;

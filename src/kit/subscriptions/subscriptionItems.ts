import { t } from '@/i18n';
import type { CatalogOption, OptionCharacteristic, SubscriptionPlan } from '@/platform';
import { formatValue } from '@/services/format/formatValue';
import { getFormatted5gFreePass } from '@/services/format/options';
import { sortByDataVoiceSMS } from '@/services/format/sorting';

import type { GlyphName } from '../icons/Icon';

/** An option of a line or plan, or an allowance of the plan itself, which has no name. */
export interface SummaryItem {
  readonly name?: string;
  readonly type?: string;
  readonly characteristic?: OptionCharacteristic | null;
  /** A list for the 5G pass, but a single one for the roaming and international calls of a payment. */
  readonly characteristics?: CatalogOption['characteristics'] | OptionCharacteristic;
}

export type AddOn = SummaryItem & { readonly name: string };

export interface ItemInputs {
  options: readonly SummaryItem[];
  /** Missing while the plan is still loading. */
  planCharacteristics?: SubscriptionPlan['characteristics'] | null;
  showZeroValue?: boolean;
  /** Leaves out the plan's own allowances, and names the hotspots among the options. */
  isBooster?: boolean;
  /** The values are formatted already. */
  disableFormatValue?: boolean;
}

export interface ItemDetails {
  readonly label: string;
  readonly value: string;
  readonly glyph?: GlyphName;
}

const BASE_TYPES = ['DATA', 'VOICE', 'SMS'];
const EXTRA_TYPES = ['HOTSPOTDATA', 'ROAMING'];
const PASS_5G = 'PASS_5G_DATA';

const ofTypes = (items: readonly SummaryItem[], types: readonly string[]) =>
  items.filter(({ type = '' }) => types.includes(type));

export const isSpeed = ({ type, name }: SummaryItem) => type === 'DATA' && Boolean(name?.includes('OZUPDATA'));

const isAddOn = (item: SummaryItem): item is AddOn =>
  Boolean(item.name) &&
  item.name !== 'UPFRONT_PAYMENT' &&
  ![...BASE_TYPES, ...EXTRA_TYPES, PASS_5G].includes(item.type ?? '');

/** Returns the options, and the plan's own allowances of other types. Amounts of 0 are left out. */
export function getSubscriptionItems({ options, planCharacteristics, showZeroValue, isBooster }: ItemInputs) {
  if (!planCharacteristics) return [];
  const ofPlan = Object.entries(planCharacteristics)
    .filter(([type]) => !options.some(option => option.type === type))
    .map(([type, characteristic]): SummaryItem => ({ type: type || 'DEFAULT', characteristic }));
  const isShown = ({ characteristic }: SummaryItem) =>
    showZeroValue || Number.parseInt(characteristic?.value ?? '', 10) !== 0;

  const items = isBooster ? [...options] : [...options, ...ofPlan].filter(isShown);
  return items.sort((a, b) => sortByDataVoiceSMS(a.name || a.type || '', b.name || b.type || ''));
}

function freeDataOf(options: readonly SummaryItem[]) {
  const listed = options.map(({ type, characteristics }) => ({
    type,
    characteristics: characteristics && 'unit' in characteristics ? undefined : characteristics,
  }));
  return getFormatted5gFreePass(listed).value;
}

/** Two speeds are advertised with other figures than the catalogue's. */
function asSold(text: string) {
  if (text === '3 Mbps') return t('planSlider.3mbps');
  return text === '6 Mbps' ? t('planSlider.6mbps') : text;
}

function itemDetails(item: SummaryItem, { options, disableFormatValue }: ItemInputs): ItemDetails {
  const own = item.characteristic?.value ?? '';
  const written = (kind: string, value = own) =>
    asSold(disableFormatValue || !value ? value : formatValue(value, kind, kind === 'DURATION' ? { unit: 'min' } : {}));

  switch (item.type) {
    case 'VOICE':
      return { label: t('PlanSelection.recommended.voice'), value: written('DURATION') };
    case 'SMS':
      return { label: t('PlanSelection.recommended.SMS'), value: written('SMS') };
    case 'ROAMING':
      return { label: t('PlanSelection.recommended.roaming'), value: written('VOLUME'), glyph: 'phone-plane' };
    case 'HOTSPOTDATA':
      return { label: t('PlanSelection.recommended.hotspot'), value: written('VOLUME'), glyph: 'hotspot' };
  }
  if (isSpeed(item)) return { label: t('PlanSelection.recommended.speed'), value: written('SPEED') };

  const withFreeData = Number.parseFloat(own) + Number.parseFloat(freeDataOf(options) ?? '');
  if (Number.isNaN(withFreeData)) return { label: 'Data', value: written('VOLUME') };
  return { label: 'Data', value: written('VOLUME', `${withFreeData}${disableFormatValue ? 'GB' : ''}`) };
}

function defaultName(isUnlimited: boolean, options: readonly SummaryItem[]) {
  if (isUnlimited) return t('unlimitedPlan');
  return t(options.some(({ name }) => name?.includes('OZ5G')) ? 'highSpeedPlan5G' : 'highSpeedPlan');
}

/** Returns what a card shows of a plan, grouped by its parts, or null if there is nothing to show. */
export function summarize(inputs: ItemInputs) {
  const items = getSubscriptionItems(inputs);
  if (items.length === 0) return null;

  const isUnlimited = items.some(isSpeed);
  const detailsOf = (item: SummaryItem) => itemDetails(item, inputs);
  return {
    name: defaultName(isUnlimited, inputs.options),
    // Taken type by type: in the sorted `items`, a plan's own SMS would come before an option's data.
    allowances: BASE_TYPES.flatMap(type => ofTypes(items, [type])).map(detailsOf),
    extras: isUnlimited ? ofTypes(items, EXTRA_TYPES).map(detailsOf) : [],
    addOns: items.filter(isAddOn),
    hotspotCodes: inputs.isBooster ? ofTypes(items, ['HOTSPOTDATA']).flatMap(({ name }) => name ?? []) : [],
    has5gPass: inputs.options.some(({ type }) => type === PASS_5G),
  };
}

export const withoutPlan = (): ReturnType<typeof summarize> => ({
  name: t('LineSelector.noPlan'),
  allowances: [],
  extras: [],
  addOns: [],
  hotspotCodes: [],
  has5gPass: false,
});

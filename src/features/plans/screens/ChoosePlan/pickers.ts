import type { Promos } from '../../components/picker/OptionSlider';
import { has, t } from '@/i18n';
import type { CatalogOption, Groups } from '@/platform';
import { sortByDataVoiceSMS } from '@/services/format/sorting';
import { isRecord, textOrNone } from '@/services/records';

import {
  addOptionToNewOffer,
  holdsOption,
  is5gPass,
  isAddOn,
  isOfUnlimitedPlan,
  isUnlimitedData,
  optionOfType,
  type DataPlanType,
} from '../../state';

type Options = readonly CatalogOption[];

const DEFAULTS: Readonly<Record<DataPlanType, Readonly<Record<string, string>>>> = {
  quota: { DATA: 'OZDATA40GB', PASS_5G_DATA: 'OZ5GT3' },
  unlimited: {
    DATA: 'OZUPDATA3MBPS',
    VOICE: 'OZUPVOICE_2_100',
    ROAMING: 'OZUPROAMDATA2GB',
    HOTSPOTDATA: 'OZUPHOTSPOTDATA6GB',
  },
};

/** Types without a picker: the app adds them together with the data, or doesn't offer them. */
const WITHOUT_PICKER: Readonly<Record<DataPlanType, readonly string[]>> = {
  quota: ['PASS_5G_DATA', 'ROAMING', 'HOTSPOTDATA'],
  unlimited: ['PASS_5G_DATA', 'ROAMING'],
};

const defaultsOf = (kind: DataPlanType, creditable: Groups<CatalogOption>) =>
  Object.entries(DEFAULTS[kind]).flatMap(([type, code]) => creditable[type]?.find(({ name }) => name === code) ?? []);

/**
 * Returns the action that replaces the offer's options by the defaults for this kind of plan. Add-ons fit both kinds,
 * so they stay.
 */
export function applyDefaults(kind: DataPlanType, creditable: Groups<CatalogOption>, selected: Options) {
  const defaults = defaultsOf(kind, creditable);
  const others = selected.filter(option => !holdsOption(defaults, option) && !isAddOn(option));
  return addOptionToNewOffer(defaults, others, kind);
}

/** Adds the free 5G pass, which always comes with the data of a quota plan. */
export function withFreePass(chosen: Options, kind: DataPlanType | null, creditable: Groups<CatalogOption>) {
  const bringsPass = kind === 'quota' && optionOfType(chosen, 'DATA') !== undefined;
  return bringsPass ? [...chosen, ...defaultsOf(kind, creditable).filter(is5gPass)] : chosen;
}

export function kindOfOptions(selected: Options): DataPlanType | null {
  const data = optionOfType(selected, 'DATA');
  if (!data) return null;
  return isUnlimitedData(data) ? 'unlimited' : 'quota';
}

function isOffered(option: CatalogOption, kind: DataPlanType | null) {
  if (kind === 'quota') return !isOfUnlimitedPlan(option) && !is5gPass(option);
  return kind === null || isOfUnlimitedPlan(option);
}

const amountOf = ({ characteristic }: CatalogOption) => Number(characteristic?.value) || 0;

/**
 * Returns the pickers for a kind of plan, each with its options from small to large. Until the customer has chosen a
 * kind, there is only the one for data.
 */
export const pickersOf = (creditable: Groups<CatalogOption>, kind: DataPlanType | null) =>
  Object.entries(creditable)
    .filter(([type]) => (kind ? !WITHOUT_PICKER[kind].includes(type) : type === 'DATA'))
    .sort(([a], [b]) => sortByDataVoiceSMS(a, b))
    .map(([type, options]) => ({
      type,
      options: options.filter(option => isOffered(option, kind)).sort((a, b) => amountOf(a) - amountOf(b)),
    }));

/**
 * Returns the promotion to show. The operator's label files may hold one text, or a list of texts for different data
 * options. Without either, the bonuses are shown.
 */
export function promosOf(selected: Options, mandatoryBonuses: Promos): Promos | undefined {
  const label: unknown = has('bonus.limitedTimeOffer') ? t('bonus.limitedTimeOffer') : '';
  if (typeof label === 'string' && label) return label;
  if (!Array.isArray(label) || label.length === 0) return mandatoryBonuses;

  const code = optionOfType(selected, 'DATA')?.name;
  const entry = label
    .filter(isRecord)
    .find(({ type, data }) => (code ? Array.isArray(data) && data.includes(code) : type === 'type_1'));
  return textOrNone(entry?.bonusText);
}

export const lacksDataForTexts = (selected: Options) =>
  !optionOfType(selected, 'DATA') && selected.some(({ name }) => name === 'OZSMS10' || name === 'OZUPSMS10');

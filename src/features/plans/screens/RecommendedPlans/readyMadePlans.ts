import { AppConfig } from '@/config';
import { abortAfter, PATIENCE } from '@/device/timeLimit';
import { has, t } from '@/i18n';
import type { SummaryItem } from '@/kit';
import type { CatalogOption, OptionGroups } from '@/platform';
import { isRecord, numberOrNone, textOrNone } from '@/services/records';

import { isOfUnlimitedPlan, type DataPlanType } from '../../state';

export interface RecommendedPlan {
  readonly name?: string;
  /** Catalogue codes, by the type of option in lower case: "data", "voice" and so on. */
  readonly codes: Readonly<Record<string, string>>;
  readonly addOnCodes: readonly string[];
  /** The figures of the card's rows, in their order. */
  readonly figures: Readonly<Record<string, string>>;
  readonly bestSeller: boolean;
  readonly limitedTime: boolean;
  readonly validity?: number;
  readonly validityPeriod?: string;
}

const isText = (value: unknown) => typeof value === 'string';

function parsePlan(entry: Record<string, unknown>): RecommendedPlan {
  const { name, addon, desc, bestSeller, limitedTime, validity, validityPeriod, ...codes } = entry;
  const figures = Object.entries(isRecord(desc) ? desc : {});
  return {
    name: textOrNone(name),
    codes: Object.fromEntries(Object.entries(codes).flatMap(([field, code]) => (isText(code) ? [[field, code]] : []))),
    addOnCodes: Array.isArray(addon) ? addon.filter(isText) : [],
    figures: Object.fromEntries(
      figures.map(([field, figure]) => [field, textOrNone(figure) ?? String(numberOrNone(figure) ?? '')]),
    ),
    bestSeller: bestSeller === true,
    limitedTime: limitedTime === true,
    validity: numberOrNone(validity),
    validityPeriod: textOrNone(validityPeriod),
  };
}

/** The file isn't on the platform, so the request must not carry the customer's token. */
async function readPlans(signal: AbortSignal) {
  const response = await fetch(AppConfig.RECOMMENDED_PLANS_URL, { signal });
  const entries: unknown = response.ok ? await response.json() : undefined;
  if (!Array.isArray(entries)) throw new Error(`The ready-made plans are no list (status ${response.status})`);
  return entries.filter(isRecord).map(parsePlan);
}

export const fetchRecommendedPlans = () => abortAfter(PATIENCE, readPlans);

const named = (options: readonly CatalogOption[] = [], code: string) => options.find(({ name }) => name === code) ?? [];

const addOnsOf = ({ addOnCodes }: RecommendedPlan, { serviceOptions }: OptionGroups) =>
  addOnCodes.flatMap(code => named(serviceOptions, code));

/** Returns the options that a picked plan puts into the offer. Skips codes that the catalogue lacks. */
export const optionsOf = (plan: RecommendedPlan, catalog: OptionGroups) => [
  ...Object.entries(plan.codes).flatMap(([field, code]) => named(catalog.creditableOptions[field.toUpperCase()], code)),
  ...addOnsOf(plan, catalog),
];

export const kindOf = ({ codes }: RecommendedPlan): DataPlanType =>
  isOfUnlimitedPlan({ name: codes.data }) ? 'unlimited' : 'quota';

function cardRow(name: string | undefined, field: string, figure: string): SummaryItem {
  const type = field === 'speed' ? 'DATA' : field.toUpperCase();
  if (type === 'PASS_5G_DATA') {
    // The card hides a row of 0, and adds its data to the data row.
    const characteristics = [{ name: 'DATA_CREDIT', unit: 'VOLUME', value: figure }];
    return { name, type, characteristic: { unit: 'NUMBER', value: '0' }, characteristics };
  }
  const key = `PlanSelection.description.${field === 'speed' ? 'speedNoLabel' : field}`;
  return { name, type, characteristic: { unit: 'VOLUME', value: has(key) ? t(key, { value: figure }) : figure } };
}

/** Returns the rows of a plan's card. Their values are formatted already. */
export const cardRowsOf = (plan: RecommendedPlan, catalog: OptionGroups): SummaryItem[] => [
  ...Object.entries(plan.figures).map(([field, figure]) =>
    cardRow(plan.codes[field] || plan.codes.data, field, figure),
  ),
  ...addOnsOf(plan, catalog).map(({ name, type }) => ({ name, type })),
];

/*
 * Chooses and orders the usage rows of the plan card. The line's options, add-ons and plan
 * characteristics become one sorted list of items, and a bucket takes the place of the first item
 * whose name contains its kind. A bucket without an item goes to the end or is left out, depending
 * on its label and maximum. The validity row comes last, and sortUsage then settles the final
 * order.
 */
import { daysToMillis, platformNow, type FormattedSubscription, type Product, type UsageBucket } from '@/platform';
import { sortOptions, sortUsage } from '@/services/format/sorting';
import { validityDaysOf } from '@/services/format/upfront';

type Line = Pick<FormattedSubscription, 'plan' | 'options' | 'products'>;

interface PlanItem {
  readonly name?: string;
  readonly characteristic?: { readonly value: string } | null;
}

const COUNTED_KINDS = ['DATA', 'VOICE', 'SMS', 'HOTSPOT'];
const NO_ADD_ONS = ['ROAMING_DATA_CREDIT', 'SMS_DATA_CREDIT', 'VOICE_DATA_CREDIT'];

/** Returns "HOTSPOT" for "HOTSPOT_DATA_CREDIT". */
export const kindOf = (label: string) => label.replace('_CREDIT', '').replace('_DATA', '');

/** Returns the options, add-ons and allowances of the line, or undefined without a plan. */
function planItemsOf({ plan, options, products }: Line): PlanItem[] | undefined {
  // Undefined is not the same as an empty list: it makes positionOf return 0 for every bucket, so
  // all of them are shown.
  if (!plan?.characteristics) return undefined;
  const addOns = products.filter(({ realizingService }) => /ADD_ON_.*_DATA/.test(realizingService ?? ''));
  const ofThePlan = Object.entries(plan.characteristics)
    .filter(([type]) => !options.some(option => option.type === type))
    .map(([, characteristic]) => ({ characteristic }));
  const items: PlanItem[] = [...options, ...addOns, ...ofThePlan];
  // An amount of "0" removes the item. A missing one parses to NaN, which is not 0, so that item
  // stays.
  return sortOptions(items.filter(({ characteristic }) => parseInt(characteristic?.value ?? '', 10) !== 0));
}

function positionOf({ label }: UsageBucket, items?: readonly PlanItem[]) {
  // Option names spell this kind without the "ING", as in "OZUPROAMDATA2GB", so kindOf's "ROAMING"
  // would not be found in them.
  const kind = label === 'ROAMING_DATA_CREDIT' ? 'ROAMDATA' : kindOf(label);
  return items ? items.findIndex(({ name }) => name?.includes(kind)) : 0;
}

function isShownWithoutItem({ label, maxValue }: UsageBucket) {
  const kind = kindOf(label);
  if (kind === 'UNL') return true;
  const isAddOn = label.endsWith('_DATA_CREDIT') && !NO_ADD_ONS.includes(label);
  // The maximum of passes and rewards is a text. Other rows show these.
  return (COUNTED_KINDS.includes(kind) || isAddOn) && typeof maxValue === 'number' && maxValue > 0;
}

function validityRows(validity?: Product | null): UsageBucket[] {
  const maxValue = validity && validityDaysOf(validity);
  if (!maxValue) return [];
  const now = platformNow();
  // Only whole days count: after 2 days and 23 hours, 360 becomes 358. Without a start the full
  // validity is left.
  const currentValue = maxValue - Math.trunc((now - (validity.startDateTime ?? now)) / daysToMillis());
  return [{ label: 'VALIDITY_CREDIT', unitType: 'VALIDITY', maxValue, currentValue }];
}

/** Returns the plan card's rows: the fixed labels in their order, then the add-ons in the order of the line's items. */
export function placeUsages(line: Line, basePlan: readonly UsageBucket[], validity?: Product | null): UsageBucket[] {
  const items = planItemsOf(line);
  const places: (UsageBucket | null)[] = items?.map(() => null) ?? [];
  for (const usage of basePlan) {
    const position = positionOf(usage, items);
    // The first bucket fills the empty place, and a later one for the same position goes in front
    // of it.
    if (position >= 0) places.splice(position, places[position] ? 0 : 1, usage);
    else if (isShownWithoutItem(usage)) places.push(usage);
  }
  return sortUsage([...places.filter(usage => usage !== null), ...validityRows(validity)]);
}

import { kindOf, type Bucket } from '@/features/dashboard/components';
import { getSubscriptionItems } from '@/kit';
import type { FormattedSubscription } from '@/platform';
import { sortUsage } from '@/services/format/sorting';

const SHOWN_ELSEWHERE = ['RLH', 'IDDVOICE', 'IDDSMS'];

/**
 * Returns the plan page's rows: first the fixed labels, then the add-ons in the order of the line's options. Unlike the
 * dashboard's card, this page also shows rewards and roaming, whose maximum is a number written as text.
 */
export function sortUsages(usages: readonly Bucket[], line: Pick<FormattedSubscription, 'plan' | 'options'>) {
  if (!line.plan) return [];
  const items = getSubscriptionItems({ options: line.options, planCharacteristics: line.plan.characteristics });

  const slots: (Bucket | undefined)[] = [];
  for (const usage of usages) {
    const { label, maxValue } = usage;
    if (SHOWN_ELSEWHERE.includes(label) || (maxValue === 0 && label !== 'DATA_CREDIT')) continue;

    const key = label === 'ROAMING_DATA_CREDIT' ? 'ROAMDATA' : kindOf(label);
    const position = items.findIndex(({ name }) => name?.includes(key));
    if (position >= 0 && slots[position]) slots.splice(position, 0, usage);
    else if (position >= 0) slots[position] = usage;
    else if (key === 'UNL') slots.unshift(usage);
    else if (Number(maxValue) > 0) slots.push(usage);
  }
  return sortUsage(slots.filter(usage => usage !== undefined));
}

/*
 * Renders usage buckets as allowance rows in the order given, so sorting is up to the caller.
 */
import { t } from '@/i18n';
import type { UsageBucket } from '@/platform';

import { AllowanceList } from '../allowances/AllowanceList';
import { AllowanceRow } from '../allowances/AllowanceRow';
import { usageRow } from './usageRow';

interface UsageListProps {
  sortedUsages: readonly UsageBucket[];
  /** True if the line is suspended or off. */
  isDimmed: boolean;
}

export function UsageList({ sortedUsages, isDimmed }: UsageListProps) {
  // Without this, an empty list would still show its label. The bucket labels are the row keys, so
  // they must differ.
  if (sortedUsages.length === 0) return null;
  return (
    <AllowanceList label={t('Dashboard.Usage.title')}>
      {sortedUsages.map(usage => (
        <AllowanceRow key={usage.label} {...usageRow(usage, isDimmed)} />
      ))}
    </AllowanceList>
  );
}

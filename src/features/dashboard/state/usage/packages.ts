import type { UsageBucket } from '@/platform';

/** A roaming pass or a package of international calls. */
export interface RoamingPackageUsage {
  readonly endDateTime?: number | null;
  readonly status: NonNullable<UsageBucket['status']>;
  /** The part of the label after its last "G": "_ZONEA_DATA" for "ROAMING_ZONEA_DATA", but all of "RLH_7". */
  readonly zone: string;
  /** The bucket's label without "_CREDIT". */
  readonly label: string;
  readonly usages: readonly [UsageBucket];
}

/** The plan's own roaming data, which is no package. */
const PLAN_ROAMING = 'ROAMING_DATA';

function packageOf(bucket: UsageBucket): RoamingPackageUsage {
  const label = bucket.label.replace('_CREDIT', '');
  return {
    endDateTime: bucket.endDateTime,
    status: bucket.status ?? 'PENDING_ROAMING',
    zone: label.slice(label.lastIndexOf('G') + 1),
    label,
    usages: [bucket],
  };
}

const endOf = ({ endDateTime }: RoamingPackageUsage) => endDateTime ?? Number.MAX_SAFE_INTEGER;

/** Sorts the packages by their end. Those without an end come last. */
const packagesMatching = (kinds: RegExp) => (buckets: readonly UsageBucket[]) =>
  buckets
    .map(packageOf)
    .filter(({ label }) => label !== PLAN_ROAMING && kinds.test(label))
    .sort((a, b) => endOf(a) - endOf(b));

export const roamingPackagesOf = packagesMatching(/ROAMING|RLH/);

export const internationalPackagesOf = packagesMatching(/ROAMING|IDDVOICE|IDDSMS/);

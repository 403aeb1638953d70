import type { UsageBucket } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

import { isLineOFFSelector } from '../dashboard/currentLineSelectors';
import { hasRefreshedAtLeastOnceSelector } from '../dashboard/selectors';
import { internationalPackagesOf, roamingPackagesOf } from './packages';

/** A bucket, or for a line that is off the bare label of one. */
type UsageTile = Pick<UsageBucket, 'label'> & Partial<UsageBucket>;

const LINE_OFF_TILES: readonly UsageTile[] = [
  { label: 'DATA_CREDIT' },
  { label: 'VOICE_CREDIT' },
  { label: 'SMS_CREDIT' },
];

const PLAN_LABELS = [
  'DATA_CREDIT',
  'UNL_DATA_CREDIT',
  'VOICE_CREDIT',
  'SMS_CREDIT',
  'HOTSPOT_DATA_CREDIT',
  'ROAMING_DATA_CREDIT',
];

/** Passes and packages have frames of their own. */
const PASS_OR_PACKAGE = /SACHET|BONUS|IDDVOICE|IDDSMS|RLH/;

export const bucketsSelector = (state: RootState) => state.usage.summarizedUsages.data;

const bucketsLabelled = (holds: (label: string) => boolean) =>
  createSelector([bucketsSelector], buckets => buckets.filter(({ label }) => holds(label)));

// The groups overlap on purpose: each frame picks from its own.

/** The text "0" as a maximum marks an empty pass slot; the number 0 is an allowance like any other. */
export const usagesSelector = createSelector(
  [bucketsSelector, isLineOFFSelector],
  (buckets, isLineOff): readonly UsageTile[] =>
    isLineOff
      ? LINE_OFF_TILES
      : buckets.filter(({ label, maxValue }) => maxValue !== '0' && !PASS_OR_PACKAGE.test(label)),
);

export const sachetUsagesSelector = bucketsLabelled(label => /SACHET|BONUS|REWARD/.test(label));

export const hotspotUsagesSelector = bucketsLabelled(label => label === 'HOTSPOT_DATA_CREDIT');

export const unlimitedDataUsagesSelector = (state: RootState) =>
  bucketsSelector(state).find(({ label }) => label === 'UNL_DATA_CREDIT');

export const basePlanSelector = bucketsLabelled(
  label =>
    !label.startsWith('OT_') && (PLAN_LABELS.includes(label) || /REWARD_DATA_CREDIT|RLH|IDD|_DATA_CREDIT$/.test(label)),
);

const isAddOn = ({ label }: UsageBucket) =>
  !PLAN_LABELS.includes(label) &&
  label !== 'REWARD_DATA_CREDIT' &&
  !label.includes('5G') &&
  !PASS_OR_PACKAGE.test(label);

export const totalAddOnSelector = createSelector([bucketsSelector], buckets => buckets.filter(isAddOn).length);

export const roamingPackageUsagesSelector = createSelector([bucketsSelector], roamingPackagesOf);

export const IDDPackageUsagesSelector = createSelector([bucketsSelector], internationalPackagesOf);

export const isNetworkFailureSelector = ({ usage: { summarizedUsages } }: RootState) =>
  summarizedUsages.failure && summarizedUsages.networkFailure;

/** The first answer about the current line's usage is still to come. The first load asks for it only at its end. */
export function isUsageAwaitedSelector(state: RootState) {
  const { isAnswered, fetching } = state.usage.summarizedUsages;
  return !isAnswered && (fetching || !hasRefreshedAtLeastOnceSelector(state));
}

/** The page in front may still show the current line as it was. */
export const isLineBeingReadSelector = (state: RootState) =>
  isLoadingSelector(state, 'dashboard') || state.usage.summarizedUsages.fetching;

/** Why the current line has no buckets to show, as long as it has none. */
export function missingUsagesSelector({ usage: { summarizedUsages } }: RootState) {
  if (summarizedUsages.data.length > 0) return null;
  if (summarizedUsages.fetching) return 'fetching';
  return summarizedUsages.failure ? 'failure' : 'none';
}

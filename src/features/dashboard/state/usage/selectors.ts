import type { UsageBucket } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import { createSelector, type RootState } from '@/services/store';

import { isLineOFFSelector } from '../dashboard/currentLineSelectors';
import { hasRefreshedAtLeastOnceSelector } from '../dashboard/selectors';
import { internationalPackagesOf, roamingPackagesOf } from './packages';

/** A bucket. For a line that is off, only the label of one. */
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

/** Passes and packages are shown on cards of their own. */
const PASS_OR_PACKAGE = /SACHET|BONUS|IDDVOICE|IDDSMS|RLH/;

export const bucketsSelector = (state: RootState) => state.usage.summarizedUsages.data;

const bucketsLabelled = (holds: (label: string) => boolean) =>
  createSelector([bucketsSelector], buckets => buckets.filter(({ label }) => holds(label)));

// The groups below overlap on purpose: each card picks its rows from its own group.

/** If `maxValue` is the text "0", the bucket is an empty slot for a pass. The number 0 is an ordinary allowance. */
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

/** True until the first answer about the current line's usage. The first load requests it only at its end. */
export function isUsageAwaitedSelector(state: RootState) {
  const { isAnswered, fetching } = state.usage.summarizedUsages;
  return !isAnswered && (fetching || !hasRefreshedAtLeastOnceSelector(state));
}

/** True while the current line is being read, so that the page may still show old data. */
export const isLineBeingReadSelector = (state: RootState) =>
  isLoadingSelector(state, 'dashboard') || state.usage.summarizedUsages.fetching;

/** Returns why the current line has no buckets, or null if it has some. */
export function missingUsagesSelector({ usage: { summarizedUsages } }: RootState) {
  if (summarizedUsages.data.length > 0) return null;
  if (summarizedUsages.fetching) return 'fetching';
  return summarizedUsages.failure ? 'failure' : 'none';
}

import { phoneLinesSelector } from '@/features/dashboard/state';
import type { SubscriptionLine } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

/** Adds those of the other lines that the list lacks, at its end. */
export const joinedBy = (lines: readonly SubscriptionLine[], others: readonly SubscriptionLine[]) => [
  ...lines,
  ...others.filter(other => !lines.some(({ number }) => number === other.number)),
];

/** The list that a save sends. The edited copy is filled at the end of the dashboard's load, so it may lack a line. */
export const editedLinesSelector = (state: RootState) =>
  joinedBy(state.phoneLinesEditing.data, phoneLinesSelector(state));

/** True while the line's new name is being saved. */
export const isBeingRenamedSelector = (state: RootState, { number, alias }: SubscriptionLine) =>
  isLoadingSelector(state, 'updatePhoneLines') &&
  state.phoneLinesEditing.data.some(edited => edited.number === number && edited.alias !== alias);

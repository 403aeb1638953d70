import { phoneLinesSelector } from '@/features/dashboard/state';
import type { SubscriptionLine } from '@/platform';
import { isLoadingSelector } from '@/services/loadingStatus';
import type { RootState } from '@/services/store';

/** The list with those of the other lines at its end that it doesn't hold yet. */
export const joinedBy = (lines: readonly SubscriptionLine[], others: readonly SubscriptionLine[]) => [
  ...lines,
  ...others.filter(other => !lines.some(({ number }) => number === other.number)),
];

/** What a save sends. The editing list is filled only at the end of the dashboard's load, so it may lack a line. */
export const editedLinesSelector = (state: RootState) =>
  joinedBy(state.phoneLinesEditing.data, phoneLinesSelector(state));

/** The line's new name is on its way to the platform. */
export const isBeingRenamedSelector = (state: RootState, { number, alias }: SubscriptionLine) =>
  isLoadingSelector(state, 'updatePhoneLines') &&
  state.phoneLinesEditing.data.some(edited => edited.number === number && edited.alias !== alias);

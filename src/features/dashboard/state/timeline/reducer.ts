/*
 * Keeps the account's recent activity, along with what the screen adds to each entry: whether it
 * is folded, and its details. A load replaces the whole list; the other two actions change entries
 * by `ouid`.
 */
import type { Action } from '@reduxjs/toolkit';

import type { OpaqueRecord, Ouid, PlatformNotification } from '@/platform';
import { isRecord } from '@/services/records';

import { fetchTimelineDetailSuccess, fetchTimelineSuccess, toggleTimelineItem } from './actions';
import { createdWithin } from './age';

export type StoredTimelineEntry = PlatformNotification &
  Readonly<{
    folded: boolean;
    timeLineDetails: OpaqueRecord;
    /** The codes of the service options that were ordered. */
    detail?: readonly string[];
  }>;

interface TimelineState {
  /** In the platform's order. */
  readonly data: readonly StoredTimelineEntry[];
}

const initialState: TimelineState = { data: [] };

/**
 * Builds the whole state anew, so a field added to `TimelineState` would be lost here unless it is
 * copied. An unknown `ouid` leaves all entries as they were.
 */
const changing = (state: TimelineState, ouid: Ouid, change: (entry: StoredTimelineEntry) => StoredTimelineEntry) => ({
  data: state.data.map(entry => (entry.ouid === ouid ? change(entry) : entry)),
});

export function timelineReducer(state = initialState, action: Action): TimelineState {
  if (fetchTimelineSuccess.match(action)) {
    // `isRecord` has to come first, as `createdWithin` destructures each entry and would throw on
    // null.
    const recent = createdWithin(1, action.timeline.filter(isRecord));
    // Each load folds all entries again and drops their details.
    return { data: recent.map(entry => ({ ...entry, folded: true, timeLineDetails: {} })) };
  }
  if (fetchTimelineDetailSuccess.match(action)) {
    return changing(state, action.ouid, entry => ({ ...entry, detail: action.timelineDetail }));
  }
  if (toggleTimelineItem.match(action)) {
    return changing(state, action.ouid, entry => ({ ...entry, folded: !entry.folded }));
  }
  return state;
}

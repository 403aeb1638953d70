import { createAction } from '@reduxjs/toolkit';

import type { Ouid, PlatformNotification } from '@/platform';
import { ActionTypes, createFlatAction } from '@/services/store';

/** Loads the account's activity. With `silent`, a failure shows no toast. */
export const fetchTimeline = createAction('FETCH_TIMELINE', (silent: boolean = false) => ({ payload: { silent } }));

export const fetchTimelineSuccess = createFlatAction(
  ActionTypes.FETCH_TIMELINE_SUCCESS,
  (timeline: readonly PlatformNotification[]) => ({ timeline }),
);

// The actions below are for entries that unfold to show what was ordered. No screen uses them yet.

export const fetchTimelineDetail = createFlatAction(ActionTypes.FETCH_TIMELINE_DETAIL_REQUEST, (ouid: Ouid) => ({
  ouid,
}));

export const fetchTimelineDetailSuccess = createFlatAction(
  ActionTypes.FETCH_TIMELINE_DETAIL_SUCCESS,
  (ouid: Ouid, timelineDetail: readonly string[]) => ({ ouid, timelineDetail }),
);

export const fetchTimelineDetailFailure = createFlatAction(
  ActionTypes.FETCH_TIMELINE_DETAIL_FAILURE,
  (error: unknown) => ({ error }),
);

export const toggleTimelineItem = createFlatAction(ActionTypes.TOGGLE_TIMELINE_ITEM, (ouid: Ouid) => ({ ouid }));

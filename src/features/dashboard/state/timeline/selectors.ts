import { translator } from '@/i18n';
import { VlmrLibrary, type TimelineNotification } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { createdWithin } from './age';
import type { StoredTimelineEntry } from './reducer';
import { hasTimelineText } from './texts';

export type TimelineEntry = TimelineNotification<StoredTimelineEntry>;

/** The entries that the app has words for. The texts are an input because a label file can bring more types. */
export const timelineSelector = createSelector(
  [(state: RootState) => state.timeline.data, () => translator.translations],
  (entries): readonly TimelineEntry[] =>
    VlmrLibrary.formattedTimeline(createdWithin(3, entries).filter(({ type }) => hasTimelineText(type))),
);

import { translator } from '@/i18n';
import { VlmrLibrary, type TimelineNotification } from '@/platform';
import { createSelector, type RootState } from '@/services/store';

import { createdWithin } from './age';
import type { StoredTimelineEntry } from './reducer';
import { hasTimelineText } from './texts';

export type TimelineEntry = TimelineNotification<StoredTimelineEntry>;

/** The entries for which the app has a text. Depends on the texts too, as a label file can add some for more types. */
export const timelineSelector = createSelector(
  [(state: RootState) => state.timeline.data, () => translator.translations],
  (entries): readonly TimelineEntry[] =>
    VlmrLibrary.formattedTimeline(createdWithin(3, entries).filter(({ type }) => hasTimelineText(type))),
);

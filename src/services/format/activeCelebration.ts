import { translator } from '@/i18n';
import { operatorDay, platformNow } from '@/platform';

import { eventsSelector } from '../events/slice';
import { isRecord, textOrNone } from '../records';
import { getStore } from '../store';

interface ActiveCelebration {
  /** The key of its pictures and texts. */
  themeKey: string;
  /** True if the platform has no pictures for it. The app then uses the theme's. */
  isLegacy: boolean;
  title?: string;
  index: number;
  source: 'api' | 'i18n';
}

/** Returns undefined if the start or the end is missing. */
function isRunning({ startDateTime: start, endDateTime: end }: { startDateTime?: unknown; endDateTime?: unknown }) {
  if (typeof start !== 'number' || typeof end !== 'number') return undefined;
  const now = platformNow();
  return start <= now && now <= end;
}

const isListedToday = (dates: unknown) =>
  Array.isArray(dates) && dates.includes(new Date(operatorDay()).toISOString().slice(0, 10));

function platformCelebration(): ActiveCelebration | null {
  const events = eventsSelector(getStore()?.getState());
  const index = events.findIndex(isRunning);
  const event = events[index];
  return event ? { themeKey: event.name, isLegacy: false, title: event.title, index, source: 'api' } : null;
}

/** Returns today's entry of the texts' list of celebrations. Label files may replace that list, so check each field. */
function activeTableEntry() {
  const list = translator.translations[translator.locale]?.celebration;
  const entries: unknown[] = Array.isArray(list) ? list : [];
  const index = entries.findIndex(entry => isRecord(entry) && (isRunning(entry) ?? isListedToday(entry.date)));
  const entry = entries[index];
  return isRecord(entry) ? { entry, index } : null;
}

function tableCelebration(): ActiveCelebration | null {
  const found = activeTableEntry();
  if (!found) return null;
  const { isNewMode, name, icon, title } = found.entry;
  return {
    themeKey: textOrNone(isNewMode ? name : icon) ?? '',
    isLegacy: !isNewMode,
    title: textOrNone(title),
    index: found.index,
    source: isNewMode ? 'api' : 'i18n',
  };
}

export const findActiveCelebration = () => platformCelebration() ?? tableCelebration();

export const isCelebrationDay = () => findActiveCelebration() !== null;

/** Whether the celebration's top picture fills its box. Always false for the platform's events, which don't say. */
export const splashscreenTopFitBg = () => !platformCelebration() && activeTableEntry()?.entry.splashTopFitBg === true;

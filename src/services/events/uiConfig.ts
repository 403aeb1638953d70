import { isRecord, numberOrNone, textOrNone } from '../records';
import type { CelebrationEvent } from './slice';

/** A property is under `ui.properties` or at the top of the answer. Returns both values, the nested one first. */
function readings(answer: unknown, property: string): unknown[] {
  if (!isRecord(answer)) return [];
  const nested = isRecord(answer.ui) ? answer.ui.properties : undefined;
  return [isRecord(nested) ? nested[property] : undefined, answer[property]];
}

export function extractEvents(answer: unknown): CelebrationEvent[] {
  const events: unknown[] = readings(answer, 'events').find(Array.isArray) ?? [];
  return events.filter(isRecord).map(event => ({
    name: textOrNone(event.name) ?? '',
    title: textOrNone(event.title),
    startDateTime: numberOrNone(event.startDateTime),
    endDateTime: numberOrNone(event.endDateTime),
  }));
}

export const extractAppsFlyerActivated = (answer: unknown) =>
  readings(answer, 'appsFlyer.activated').find(value => typeof value === 'boolean') ?? false;

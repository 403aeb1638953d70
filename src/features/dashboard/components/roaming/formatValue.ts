import { t } from '@/i18n';
import { formatDuration } from '@/services/format/formatValue';

const HOUR = 3600;

/** Returns how long a pass lasts, such as "5h 03m". With `hoursOnly`, whole hours read "24 hours". */
export function formatValue(seconds?: number | null, hoursOnly = false): string {
  // A pass without its own limit ends with the plan's cycle.
  if (seconds === Infinity) return '30 days';
  if (!seconds || seconds <= HOUR) return formatDuration(seconds);

  const hours = Math.floor(seconds / HOUR);
  const minutes = Math.floor((seconds % HOUR) / 60);
  if (hoursOnly && minutes === 0) return `${hours} ${t(hours > 1 ? 'hours' : 'hour').toLowerCase()}`;
  return `${hours}h ${String(minutes).padStart(2, '0')}m`;
}

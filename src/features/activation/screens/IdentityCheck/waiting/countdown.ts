import { useEffect, useState } from 'react';

import { identificationProcessStartTimestamp } from '@/features/account/state';
import { has, t } from '@/i18n';
import { platformNow } from '@/platform';
import { useAppSelector } from '@/services/store';

const USUAL_PROCESS_TIME = 130;
const LOOK_AT_CLOCK = 250;

/** Returns the seconds that the platform needs after a check. The label files can change them, so they are a text. */
function processTime() {
  const seconds = has('idVerificationProcessTime') ? parseInt(t('idVerificationProcessTime'), 10) : NaN;
  return Number.isNaN(seconds) ? USUAL_PROCESS_TIME : seconds;
}

/** Counts down to `restsAt` from the moment of the check. It reads the clock, since timers stop in the background. */
export function useProcessCountdown(restsAt: number) {
  const [openedAt] = useState(platformNow);
  const [total] = useState(processTime);
  const start = useAppSelector(identificationProcessStartTimestamp) ?? openedAt;
  const [secondsLeft, setSecondsLeft] = useState(() => leftOf(total, start));
  const isOver = secondsLeft <= restsAt;

  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setSecondsLeft(leftOf(total, start)), LOOK_AT_CLOCK);
    return () => clearInterval(timer);
  }, [isOver, total, start]);

  return { secondsLeft, isOver, percent: secondsLeft > 0 ? Math.max(0, (100 * (total - secondsLeft)) / total) : 100 };
}

const leftOf = (total: number, start: number) => Math.round(total - (platformNow() - start) / 1000);

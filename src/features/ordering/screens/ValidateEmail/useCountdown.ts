import { useEffect, useState } from 'react';

const LOOK_AT_CLOCK = 250;

/** Counts whole seconds down to 0. Reads the clock, because a phone stops the timers of an app in the background. */
export function useCountdown(seconds: number) {
  const [startedAt, setStartedAt] = useState(Date.now);
  const [secondsLeft, setSecondsLeft] = useState(seconds);
  const isRunning = secondsLeft > 0;

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => {
      setSecondsLeft(Math.max(0, seconds - Math.floor((Date.now() - startedAt) / 1000)));
    }, LOOK_AT_CLOCK);
    return () => clearInterval(timer);
  }, [isRunning, seconds, startedAt]);

  function restart() {
    setStartedAt(Date.now());
    setSecondsLeft(seconds);
  }

  return { secondsLeft, restart };
}

import { useEffect, useState } from 'react';

const LOOK_AT_CLOCK = 250;

/** Whole seconds down to 0. It reads the clock, since a phone in the background runs no timers. */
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

import { isInBackground } from '@device/phone/appState';
import { useEffect, useState } from 'react';

const TICK_MS = 1000;
/** After a longer pause between two ticks, the app was in the background: phones stop timers there. */
const MAX_PAUSE_MS = 5000;

function createAbsenceCheck(): () => boolean {
  let lastTick = Date.now();
  let returnedAt = Number.NEGATIVE_INFINITY;
  return () => {
    const now = Date.now();
    if (isInBackground() || now - lastTick > MAX_PAUSE_MS) {
      returnedAt = now;
    }
    lastTick = now;
    return now - returnedAt < MAX_PAUSE_MS;
  };
}

/**
 * Returns a function that tells whether the player is away, or has returned to the app in the last 5 s.
 * Messages from the time of the absence may arrive only then.
 */
export function useAbsenceCheck(): () => boolean {
  const [isAway] = useState(createAbsenceCheck);
  useEffect(() => {
    const timer = setInterval(isAway, TICK_MS);
    return () => clearInterval(timer);
  }, [isAway]);
  return isAway;
}

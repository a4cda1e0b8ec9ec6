import { useEffect, useState } from 'react';

/**
 * Counts down to 0, one step per second. Returns the seconds left, and whether the countdown has
 * ended, which is one second after it has reached 0.
 */
export function useUpDownCounter(counterValue: number): [left: number, hasEnded: boolean] {
  const [value, setValue] = useState(counterValue);
  useEffect(() => {
    if (value < 0) {
      return undefined;
    }
    const step = setTimeout(() => setValue(value - 1), 1000);
    return () => clearTimeout(step);
  }, [value]);
  return [Math.max(0, value), value < 0];
}

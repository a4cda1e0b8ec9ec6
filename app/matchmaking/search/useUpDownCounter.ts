import { useEffect, useState } from 'react';

/**
 * Counts seconds down to 0 and reports its end one second after that, once: the answer is the
 * seconds left and whether it has ended.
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

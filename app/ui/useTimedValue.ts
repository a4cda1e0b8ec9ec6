import { useEffect, useEffectEvent, useReducer, useRef } from 'react';

/** Phones run timers a little late. With 1000 ms, a countdown would skip a second now and then. */
const CHECK_INTERVAL_MS = 500;

/**
 * Returns `read()`, which may depend on the time, and renders again when its value changes. Use this
 * instead of a state that a countdown sets at its end: new data then takes effect at once, and the
 * value stays right after a sleep of the phone or a correction of the clock.
 */
export function useTimedValue<Value extends string | number | boolean>(read: () => Value): Value {
  const [, renderAgain] = useReducer((count: number) => count + 1, 0);
  const value = read();
  const shown = useRef(value);
  useEffect(() => {
    shown.current = value;
  }, [value]);
  const check = useEffectEvent(() => {
    if (read() !== shown.current) {
      renderAgain();
    }
  });
  useEffect(() => {
    const timer = setInterval(check, CHECK_INTERVAL_MS);
    return () => clearInterval(timer);
  }, []);
  return value;
}

/**
 * Runs a function after the current code, and after React has rendered the store changes that this code
 * made. On phones `setImmediate` starts a microtask, so timers and touches are handled later.
 */
export const runInNextTask = (run: () => void): void => void setImmediate(run);

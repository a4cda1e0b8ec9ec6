/** Runs a function after the current code and the rendering that it causes. */
export const runInNextTask = (run: () => void): void => void setImmediate(run);

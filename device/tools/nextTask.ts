/** Runs something as soon as the present work and what it draws are through. */
export const runInNextTask = (run: () => void): void => void setImmediate(run);

/**
 * Lets tests move the app between background and foreground: each registered listener is called
 * synchronously, in the order of registration.
 */
const listeners: ((state: string) => void)[] = [];

export function onAppState(listener: (state: string) => void): () => void {
  listeners.push(listener);
  return () => {};
}

function setAppState(state: string): void {
  for (const listener of listeners) {
    listener(state);
  }
}

/** Moves the app to the background. */
export const leaveApp = () => setAppState('background');

export const returnToApp = () => setAppState('active');

const listeners: ((state: string) => void)[] = [];

export const isInBackground = () => false;

export function onAppState(listener: (state: string) => void): () => void {
  listeners.push(listener);
  return () => {};
}

/** Moves the app to the background. */
export function leaveApp(): void {
  for (const listener of listeners) {
    listener('background');
  }
}

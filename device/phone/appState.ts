import { AppState, type AppStateStatus } from 'react-native';

/**
 * Calls the listener when the app moves to the foreground or the background, until the returned
 * function is called.
 */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

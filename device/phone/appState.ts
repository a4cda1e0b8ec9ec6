import { AppState, type AppStateStatus } from 'react-native';

/** Listens until the answered function is called. */
export function onAppState(listener: (state: AppStateStatus) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

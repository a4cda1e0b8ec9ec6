import { reloadAppAsync } from 'expo';

/** Starts the app's code afresh; nothing in memory survives. */
export function restartApp(): void {
  void reloadAppAsync();
}

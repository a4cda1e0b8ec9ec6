import { reloadAppAsync } from 'expo';
import { reloadAsync } from 'expo-updates';
import { PALETTE } from '../views/palette';

/** Screen that covers the app during the restart. Without these options it would be white. */
const reloadScreenOptions = { backgroundColor: PALETTE.background, spinner: { color: '#FFFFFF' } };

/** Restarts the JavaScript code with the newest downloaded release. Everything in memory is lost. */
export function restartApp(): void {
  // `reloadAsync` always fails in development builds.
  reloadAsync({ reloadScreenOptions }).catch(() => reloadAppAsync());
}

import { reloadAppAsync } from 'expo';
import { reloadAsync } from 'expo-updates';
import { PALETTE } from '../views/palette';

/** Covers the app meanwhile; white unless told. */
const reloadScreenOptions = { backgroundColor: PALETTE.ground, spinner: { color: '#FFFFFF' } };

/** Starts the app's code afresh, the newest that is here; nothing in memory survives. */
export function restartApp(): void {
  // Refused in development.
  reloadAsync({ reloadScreenOptions }).catch(() => reloadAppAsync());
}

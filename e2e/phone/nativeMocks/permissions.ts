import { emitNativeEvent } from './emitNativeEvent';
import { phone } from './phone';

export const PERMISSIONS = {
  camera: 'android.permission.CAMERA',
  preciseLocation: 'android.permission.ACCESS_FINE_LOCATION',
  approximateLocation: 'android.permission.ACCESS_COARSE_LOCATION',
  notifications: 'android.permission.POST_NOTIFICATIONS',
} as const;

export const isAllowed = (name: string): boolean => phone.permissions.has(name);

/**
 * Asks the player for permissions, and grants all that are not in `phone.refused`. Android's dialog
 * covers the app, so the app is in the background while it is open.
 */
export async function askPlayer(names: readonly string[]): Promise<void> {
  const requested = names.filter((name) => !isAllowed(name) && !phone.refused.has(name));
  if (requested.length === 0) {
    return;
  }
  emitNativeEvent('appStateDidChange', { app_state: 'background' });
  await null;
  for (const name of requested) {
    phone.permissions.add(name);
  }
  emitNativeEvent('appStateDidChange', { app_state: 'active' });
}

/**
 * Returns the state of a permission in the format of `PermissionsService.kt`. It is granted if the
 * player has allowed at least one of the names.
 */
export function expoPermission(...names: string[]) {
  const granted = names.some(isAllowed);
  const isRefused = names.every((name) => phone.refused.has(name));
  return {
    granted,
    status: granted ? 'granted' : isRefused ? 'denied' : 'undetermined',
    canAskAgain: !isRefused,
    expires: 'never',
  };
}

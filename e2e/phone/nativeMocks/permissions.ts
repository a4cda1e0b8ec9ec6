import { phone } from './phone';
import { tellApp } from './tellApp';

export const PERMISSIONS = {
  camera: 'android.permission.CAMERA',
  finePlace: 'android.permission.ACCESS_FINE_LOCATION',
  roughPlace: 'android.permission.ACCESS_COARSE_LOCATION',
  notifications: 'android.permission.POST_NOTIFICATIONS',
} as const;

export const isAllowed = (name: string): boolean => phone.permissions.has(name);

/** The system's question lies over the app, which is told that it is in the background meanwhile. */
export async function askPlayer(names: readonly string[]): Promise<void> {
  const open = names.filter((name) => !isAllowed(name) && !phone.refused.has(name));
  if (open.length === 0) {
    return;
  }
  tellApp('appStateDidChange', { app_state: 'background' });
  await null;
  for (const name of open) {
    phone.permissions.add(name);
  }
  tellApp('appStateDidChange', { app_state: 'active' });
}

/** Of `PermissionsService.kt`, for several of which one is enough. */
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

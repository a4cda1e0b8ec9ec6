import {
  getCameraPermissionsAsync,
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import type { Medium, PermissionStatus } from '../phone/fakeDevice';

export type { Medium, PermissionStatus } from '../phone/fakeDevice';

const ACCESS = {
  camera: { check: getCameraPermissionsAsync, ask: requestCameraPermissionsAsync },
  pictures: { check: getMediaLibraryPermissionsAsync, ask: requestMediaLibraryPermissionsAsync },
};

/**
 * Returns the permission without asking the player. The result is never "blocked": after a final
 * refusal the player may have chosen "Ask every time" in the settings, and only a new request shows
 * whether the system asks again.
 */
export async function checkMediaPermission(medium: Medium): Promise<PermissionStatus> {
  const status = statusOf(await ACCESS[medium].check());
  return status === 'blocked' ? 'denied' : status;
}

export const askMediaPermission = async (medium: Medium): Promise<PermissionStatus> =>
  statusOf(await ACCESS[medium].ask());

function statusOf({
  granted,
  canAskAgain,
  accessPrivileges,
}: MediaLibraryPermissionResponse): PermissionStatus {
  if (granted) {
    return accessPrivileges === 'limited' ? 'limited' : 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
}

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
 * Never "blocked": who refused for good may have set "Ask every time" since, and only the question
 * itself, which then comes or not, tells.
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

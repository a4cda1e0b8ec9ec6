import { fakeDevice, type Medium, type PermissionStatus } from '../phone/fakeDevice';

export type { Medium, PermissionStatus } from '../phone/fakeDevice';

// A browser lets the user pick files without asking first.

export const checkMediaPermission = async (medium: Medium): Promise<PermissionStatus> =>
  fakeDevice.mediaPermissions[medium];

export const askMediaPermission = checkMediaPermission;

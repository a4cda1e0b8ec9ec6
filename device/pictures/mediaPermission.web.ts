import { fakeDevice, type Medium, type PermissionStatus } from '../phone/fakeDevice';

export type { Medium, PermissionStatus } from '../phone/fakeDevice';

// Browsers need no permission for files that the user picks, so `fakeDevice` sets the result.

export const checkMediaPermission = async (medium: Medium): Promise<PermissionStatus> =>
  fakeDevice.mediaPermissions[medium];

export const askMediaPermission = checkMediaPermission;

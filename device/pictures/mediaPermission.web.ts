import { type Medium, type PermissionStatus, standIn } from '../phone/standIn';

export type { Medium, PermissionStatus } from '../phone/standIn';

// A browser lets the user pick files without asking first.

export const checkMediaPermission = async (medium: Medium): Promise<PermissionStatus> =>
  standIn.mediaPermissions[medium];

export const askMediaPermission = checkMediaPermission;

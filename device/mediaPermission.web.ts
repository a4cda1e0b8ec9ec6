import { type Medium, type PermissionStatus, standIn } from './standIn';
import { showToast } from './toast';

export type { Medium, PermissionStatus } from './standIn';

// A browser lets the user pick files without asking first.

export const checkMediaPermission = async (medium: Medium): Promise<PermissionStatus> =>
  standIn.mediaPermissions[medium];

export const askMediaPermission = checkMediaPermission;

export async function openAppSettings(): Promise<void> {
  showToast('A phone opens its settings here');
}

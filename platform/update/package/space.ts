/*
 * Converts the phone's free space to megabytes and compares it with the minimum from the app's
 * state, and tells the player with a toast if it isn't enough.
 */
import { files } from '@device/files/files';
import { textsOf } from '@platform/config/languages';
import { getPlatformState } from '@platform/core/store';
import { showToastMessage } from '@platform/core/utils/messages';
import { trackUpdateEngagement } from '../events';

const MEGABYTE = 1_048_576;
const DEFAULT_MIN_SPACE_MB = 800;

export async function isSpaceAvaialableInDevice(): Promise<boolean> {
  const { minSpaceRequiredToInstallApk } = getPlatformState().splashStore.appUpdateConfig;
  try {
    const freeSpace = (await files.freeSpace()) / MEGABYTE;
    // A minimum that is missing, zero or not a number becomes 800. Exactly 800 MB free is then
    // still too little.
    const hasSpace = freeSpace > (Number(minSpaceRequiredToInstallApk) || DEFAULT_MIN_SPACE_MB);
    trackUpdateEngagement('SPACE_AVAILABLE_CHECK', { hasSpace, freeSpace });
    return hasSpace;
  } catch {
    // If the free space can't be read, it counts as too small, so `checkSpaceWithToast` shows the
    // toast.
    return false;
  }
}

export function showNoSpaceToast(): void {
  showToastMessage(textsOf('appUpdate')('noSpace'));
}

/** Returns whether there is enough free space for an update. If not, also shows a toast. */
export async function checkSpaceWithToast(): Promise<boolean> {
  const hasSpace = await isSpaceAvaialableInDevice();
  if (!hasSpace) {
    showNoSpaceToast();
  }
  return hasSpace;
}

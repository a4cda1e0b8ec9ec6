import { getContentUriAsync } from 'expo-file-system/legacy';
import { startActivityAsync } from 'expo-intent-launcher';
import { files } from '../files/files';
import { INSTALLER_ERROR } from './installerErrors';

const INSTALL = 'android.intent.action.INSTALL_PACKAGE';
const GRANT_READ = 1;

/**
 * Whether this build may install app packages. The free build lacks the permission (see
 * `app.config.js`): Android then closes the installer at once, without an error.
 */
export const canInstallPackages = !process.env.EXPO_PUBLIC_APP_ENV?.startsWith('FREE');

/** Opens an app package in the phone's installer. Rejects with a message from `INSTALLER_ERROR`. */
export async function installApk(path: string, _fileName: string): Promise<void> {
  if (!canInstallPackages) {
    throw new Error(INSTALLER_ERROR.REFUSED);
  }
  if (!(await files.exists(path))) {
    throw new Error(INSTALLER_ERROR.UNREADABLE);
  }
  try {
    await startActivityAsync(INSTALL, { data: await getContentUriAsync(path), flags: GRANT_READ });
  } catch {
    throw new Error(INSTALLER_ERROR.REFUSED);
  }
}

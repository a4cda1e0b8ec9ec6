import { strFromU8, unzipSync } from 'fflate';
import { expo } from '../../app.json';
import { openAlert } from '../dialogs/overlays';
import { files } from '../files/files';
import { markInstalled } from '../links/simulatedApps';
import { fakeDevice } from '../phone/fakeDevice';
import { restartApp } from '../phone/restart';
import { INSTALLER_ERROR } from './installerErrors';

/** Manifest in the app packages of the local backend. */
interface PackageManifest {
  package: string;
  name: string;
  version: string;
}

async function readManifest(path: string): Promise<PackageManifest> {
  try {
    const { 'manifest.json': manifest } = unzipSync(await files.readBytes(path), {
      filter: ({ name }) => name === 'manifest.json',
    });
    return JSON.parse(strFromU8(manifest ?? new Uint8Array()));
  } catch {
    throw new Error(INSTALLER_ERROR.UNREADABLE);
  }
}

/** The simulated installer works in every build. */
export const canInstallPackages = true;

/** Simulates the phone's installer: asks the player, and saves which version is installed. */
export async function installApk(path: string, _fileName: string): Promise<void> {
  if (fakeDevice.installerError) {
    throw new Error(fakeDevice.installerError);
  }
  const { package: packageId, name, version } = await readManifest(path);
  const install = () => {
    markInstalled(packageId, version);
    if (packageId === expo.android.package) {
      // The app has updated itself, so the new version starts.
      restartApp();
    } else {
      // Simulates that the player returns from the installer to the app.
      document.dispatchEvent(new Event('visibilitychange'));
    }
  };
  openAlert({
    title: name,
    message: `Do you want to install version ${version}?`,
    buttons: [{ text: 'Cancel' }, { text: 'Install', onPress: install }],
    onDismiss: () => {},
  });
}

/*
 * Checks that the free production build neither offers the upgrade screen nor installs a package,
 * even if the settings ask for redirection.
 */
import { installApk } from '@device/updates/packageInstaller';
import { getSettings } from '@platform/config/settings';
import { startActivityAsync } from 'expo-intent-launcher';
import { upgradeConfig } from './upgradeConfig';

jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn() }));
jest.mock('@platform/config/settings');
jest.mock('@device/files/files', () => ({ files: { exists: async () => true } }));
jest.mock('@device/updates/packageInstaller', () => {
  // Set before the real module loads, because `canInstallPackages` is a constant that gets its
  // value then.
  process.env.EXPO_PUBLIC_APP_ENV = 'FREE_PROD';
  return jest.requireActual('@device/updates/packageInstaller');
});

test('on phones the free build offers no download, because it may not install packages', async () => {
  jest.mocked(getSettings).mockReturnValue({ enableRedirection: true });
  expect(upgradeConfig().enableRedirection).toBe(false);
  await expect(installApk('/pro.apk', 'pro.apk')).rejects.toThrow('5002');
  // The refusal has to come before the system's installer is started.
  expect(startActivityAsync).not.toHaveBeenCalled();
});

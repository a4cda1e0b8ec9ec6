/*
 * Runs `initiateAppInstall` together with the code that verifies the package and checks the space,
 * while the phone's files and its installer are mocks. The helper `install` sets the digest
 * computed for the package and the text of the published digest file, then returns the messages
 * that reach `onError`. The tests compare these messages with the calls of the installer and of
 * `files.remove`.
 */
import { files } from '@device/files/files';
import { installApk } from '@device/updates/packageInstaller';
import { KivoraPlatform } from '@platform/core/registry';
import { createStore } from 'redux';
import { getApkDownloadPath, getApkHash } from '../constants';
import { initiateAppInstall, NOT_GENUINE } from './install';

jest.mock('@device/updates/packageInstaller', () => ({ installApk: jest.fn() }));
jest.mock('@device/files/files', () => ({
  files: {
    documents: '/documents',
    exists: jest.fn(async () => true),
    readText: jest.fn(),
    md5: jest.fn(),
    remove: jest.fn(),
    // 2e9 bytes are about 1907 MB. The configuration in the store is empty, so the default minimum
    // of 800 MB applies and the space check passes.
    freeSpace: async () => 2e9,
  },
}));

const DIGEST = '9e107d9d372bb6826bd81d3542a419d6';

beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, so `exists` still returns true and
  // deletions reach `files.remove`.
  jest.clearAllMocks();
  KivoraPlatform.setStoreInstance(createStore(() => ({ splashStore: { appUpdateConfig: {} } })));
});

async function install(published: string | Error) {
  jest.mocked(files.md5).mockResolvedValue(DIGEST);
  jest
    .mocked(files.readText)
    .mockImplementation(async () =>
      published instanceof Error ? Promise.reject(published) : published,
    );
  const errors: string[] = [];
  await initiateAppInstall({
    params: { isAutoDownload: true, apkPath: getApkDownloadPath() },
    init: ({ apkPath }) => apkPath,
    fileName: 'rara.apk',
    onError: ({ message }) => errors.push(message),
  });
  return errors;
}

test('a package with the published digest opens the installer, only once for two presses', async () => {
  // The first call sets its flag before it waits for anything, so the second returns at once,
  // without an error. The line break at the end of the digest is trimmed before the comparison.
  expect(await Promise.all([install(`${DIGEST}\n`), install(`${DIGEST}\n`)])).toEqual([[], []]);
  expect(installApk).toHaveBeenCalledTimes(1);
  expect(installApk).toHaveBeenCalledWith(getApkDownloadPath(), 'rara.apk');
});

test.each([
  ['another digest', DIGEST.replace('9', '8')],
  ['an empty digest', ''],
  ['the digest in capitals', DIGEST.toUpperCase()],
])(
  'a package is deleted and not installed if the published file contains %s',
  async (_, published) => {
    expect(await install(published)).toEqual([NOT_GENUINE]);
    expect(installApk).not.toHaveBeenCalled();
    expect(jest.mocked(files.remove).mock.calls.flat()).toEqual([
      getApkDownloadPath(),
      getApkHash(),
    ]);
  },
);

test('without a published digest, the package is neither installed nor deleted', async () => {
  // Reading the digest rejects, which `validateHash` answers with false before it gets to the
  // deletion.
  expect(await install(new Error('no file'))).toEqual([NOT_GENUINE]);
  expect(installApk).not.toHaveBeenCalled();
  expect(files.remove).not.toHaveBeenCalled();
});

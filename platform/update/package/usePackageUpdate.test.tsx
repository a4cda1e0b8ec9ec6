/*
 * Renders the hook with the code for downloads, verification and installation behind it, and
 * replaces the files by a map in memory. Each test decides through `startTransfer` how the
 * transfers of the package and its digest end. The mocked `md5` returns the text of a file, so a
 * package is genuine if its text equals the stored digest. The map and the store are shared by all
 * tests, and files from one test stay for the next.
 */
import { files } from '@device/files/files';
import { startTransfer } from '@device/files/transfers';
import { getDeviceInfo } from '@device/phone/deviceInfo';
import { installApk } from '@device/updates/packageInstaller';
import { AsyncStorageProvider } from '@platform/core/preferences';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, createStore, type Store } from 'redux';
import { getApkDownloadPath, getApkHash } from '../constants';
import { usePackageUpdate } from './usePackageUpdate';

/**
 * Jest moves the mocks above this line, and lets their factories refer to outer variables only if
 * the names start with "mock".
 */
const mockStored = new Map<string, string>();

jest.mock('@device/updates/packageInstaller', () => ({ installApk: jest.fn() }));
jest.mock('@device/files/transfers', () => ({ startTransfer: jest.fn() }));
jest.mock('@device/files/files', () => {
  const readText = async (path: string) => mockStored.get(path) ?? Promise.reject(new Error(path));
  return {
    files: {
      documents: '/documents',
      exists: async (path: string) => mockStored.has(path),
      readText,
      md5: readText,
      write: async (path: string, text: string) => void mockStored.set(path, text),
      remove: async (path: string) => void mockStored.delete(path),
      freeSpace: async () => 2e9,
    },
  };
});

const store: Store = createStore(combineReducers(platformReducers));
const renderUpdate = () =>
  renderHook(() => usePackageUpdate({ fileName: 'rara.apk' }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
beforeEach(() => KivoraPlatform.setStoreInstance(store));

test('a new package is kept and installed if its digest could not be downloaded at first', async () => {
  // This digest doesn't match the package "new". If the installation started with it,
  // `validateHash` would delete the package.
  await files.write(getApkHash(), 'old');
  let isOnline = false;
  jest.mocked(startTransfer).mockImplementation((_url, path) => {
    const isPackage = path === getApkDownloadPath();
    // `download` requests the digest before the package. So the first digest request still fails,
    // the package's transfer brings the connection back, and the second digest request succeeds.
    isOnline ||= isPackage;
    const status = isOnline
      ? files.write(path, 'new').then(() => 200)
      : Promise.reject(new Error('offline'));
    return { status, stop: () => {} };
  });
  const { result } = renderUpdate();
  // Lets the check that starts on mounting fail before the download begins.
  await act(async () => {});
  await act(() => result.current.download());
  expect(result.current).toMatchObject({ isReady: true, hasFailed: false });
  expect(installApk).toHaveBeenCalledWith(getApkDownloadPath(), 'rara.apk');
});

test('the player can update although the request for the digest gets no reply', async () => {
  jest.useFakeTimers();
  jest.mocked(startTransfer).mockImplementation((_url, path) => {
    if (path === getApkDownloadPath()) {
      return { status: files.write(path, 'new').then(() => 200), stop: () => {} };
    }
    // The promise's callback runs at once, so `stop` is already the rejecting function when it is
    // returned. The request for a digest ends only when its timeout calls it.
    let stop = () => {};
    const status = new Promise<number>((_, reject) => {
      stop = () => reject(new Error('stopped'));
    });
    return { status, stop };
  });
  const { result } = renderUpdate();
  // After 3000 ms the hook checks with the stored digest, although the request is still pending.
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current.isChecked).toBe(true);

  await act(() => result.current.download());
  // The package is complete, but the hook still waits for the digest before it ends the download.
  expect(result.current.isDownloading).toBe(true);
  // Two digest requests follow each other, and each is stopped after 20 seconds. So 60 seconds are
  // enough for both.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(result.current.isDownloading).toBe(false);
});

test.each([
  ['by this version is ready', () => getDeviceInfo().appVersion, true],
  ['before the last update of the app is not offered again', () => 'older', false],
])('without a new digest, a package that was downloaded %s', async (_, downloader, isReady) => {
  jest.useFakeTimers();
  // Package and digest match in both cases, so only the stored version of the downloader decides
  // whether the package is ready.
  for (const path of [getApkHash(), getApkDownloadPath()]) {
    await files.write(path, 'same');
  }
  await AsyncStorageProvider.setAPKDownloader(downloader());
  jest.mocked(startTransfer).mockReturnValue({ status: new Promise(() => {}), stop: () => {} });
  const { result } = renderUpdate();
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toMatchObject({ isChecked: true, isReady });
});

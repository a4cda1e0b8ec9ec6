import { files } from '@device/files/files';
import { startTransfer } from '@device/files/transfers';
import { installApk } from '@device/updates/packageInstaller';
import { KivoraPlatform } from '@platform/core/registry';
import { platformReducers } from '@platform/core/slices';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { combineReducers, createStore, type Store } from 'redux';
import { getApkDownloadPath, getApkHash } from '../constants';
import { usePackageUpdate } from './usePackageUpdate';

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

test('a new package is kept and installed if its digest could not be downloaded at first', async () => {
  const store: Store = createStore(combineReducers(platformReducers));
  KivoraPlatform.setStoreInstance(store);
  await files.write(getApkHash(), 'old');
  let isOnline = false;
  jest.mocked(startTransfer).mockImplementation((_url, path) => {
    const isPackage = path === getApkDownloadPath();
    isOnline ||= isPackage;
    const status = isOnline
      ? files.write(path, 'new').then(() => 200)
      : Promise.reject(new Error('offline'));
    return { status, stop: () => {} };
  });
  const { result } = renderHook(() => usePackageUpdate({ fileName: 'rara.apk' }), {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  });
  await act(async () => {});
  await act(() => result.current.download());
  expect(result.current).toMatchObject({ isReady: true, hasFailed: false });
  expect(installApk).toHaveBeenCalledWith(getApkDownloadPath(), 'rara.apk');
});

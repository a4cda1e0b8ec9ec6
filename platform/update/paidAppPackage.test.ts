/*
 * Checks that `isUpToDate` fetches the published digest again on each call. The package's own
 * digest stays the same, while the test changes the published one between two calls.
 */
import { files } from '@device/files/files';
import { startTransfer } from '@device/files/transfers';
import { KivoraPlatform } from '@platform/core/registry';
import { createStore } from 'redux';
import { paidAppPackage } from './paidAppPackage';

jest.mock('@device/files/transfers', () => ({ startTransfer: jest.fn() }));
jest.mock('@device/files/files', () => ({
  files: {
    documents: '/documents',
    exists: async () => false,
    md5: async () => 'of version 1',
    readText: jest.fn(),
    write: async () => {},
  },
}));

test('a downloaded package is up to date until another one is published', async () => {
  KivoraPlatform.setStoreInstance(createStore(() => ({ splashStore: { appUpdateConfig: {} } })));
  let published = 'of version 1';
  jest.mocked(startTransfer).mockImplementation((url) => {
    // Another URL would give an empty digest, which doesn't count as genuine, so the first
    // expectation also proves that the digest's URL is used.
    const digest = url === '/pro.md5' ? published : '';
    // The mocked `write` stores nothing, so this text serves as both the temporary file and the
    // final digest.
    jest.mocked(files.readText).mockResolvedValue(digest);
    return { status: Promise.resolve(200), stop() {} };
  });
  const paidAppUrls = { apk: '/pro.apk', hash: '/pro.md5' };
  const isUpToDate = () => paidAppPackage.isUpToDate({ _64Bit: paidAppUrls, _32Bit: paidAppUrls });

  expect(await isUpToDate()).toBe(true);
  published = 'of version 2';
  expect(await isUpToDate()).toBe(false);
});

/*
 * Checks, with a mocked file system module, that fetchFile moves a download to its final path only
 * after status 200. Every call of fetchFile uses the download that mockDownload prepared just
 * before it.
 */
import * as FileSystem from 'expo-file-system/legacy';
import { fetchFile } from './fetchFile';

jest.mock('expo-file-system/legacy', () => ({
  createDownloadResumable: jest.fn(),
  deleteAsync: jest.fn(async () => {}),
  moveAsync: jest.fn(async () => {}),
}));

const PATH = 'file:///documents/all.zip';

/** Mocks a download that ends with this HTTP status. Without one it runs until it is cancelled. */
function mockDownload(status?: number): void {
  let cancel = () => {};
  const reply = new Promise((resolve) => {
    cancel = () => resolve(undefined);
    if (status) {
      resolve({ status });
    }
  });
  (FileSystem.createDownloadResumable as jest.Mock).mockReturnValue({
    downloadAsync: () => reply,
    // Ends the pending download with undefined, which fetchFile reports as a timeout.
    cancelAsync: async () => cancel(),
  });
}

test('an existing file is replaced only after a complete download with status 200', async () => {
  mockDownload(404);
  expect(await fetchFile('https://x/all.zip', PATH, 1000)).toBe(404);
  mockDownload();
  await expect(fetchFile('https://x/all.zip', PATH, 10)).rejects.toThrow('timed out');
  // The calls of moveAsync add up over the test, so this covers both failed downloads and has to
  // precede the successful one.
  expect(FileSystem.moveAsync).not.toHaveBeenCalled();

  mockDownload(200);
  expect(await fetchFile('https://x/all.zip', PATH, 1000)).toBe(200);
  expect(FileSystem.moveAsync).toHaveBeenCalledWith({ from: `${PATH}.part`, to: PATH });
});

import * as FileSystem from 'expo-file-system/legacy';
import { fetchFile } from './fetchFile';

jest.mock('expo-file-system/legacy', () => ({
  createDownloadResumable: jest.fn(),
  deleteAsync: jest.fn(async () => {}),
  moveAsync: jest.fn(async () => {}),
}));

const PATH = 'file:///documents/all.zip';

/** A download that ends with this answer, or only when it is cancelled. */
function downloads(status?: number): void {
  let cancel = () => {};
  const reply = new Promise((resolve) => {
    cancel = () => resolve(undefined);
    if (status) {
      resolve({ status });
    }
  });
  (FileSystem.createDownloadResumable as jest.Mock).mockReturnValue({
    downloadAsync: () => reply,
    cancelAsync: async () => cancel(),
  });
}

test('only a file that came whole takes its place', async () => {
  downloads(404);
  expect(await fetchFile('https://x/all.zip', PATH, 1000)).toBe(404);
  downloads();
  await expect(fetchFile('https://x/all.zip', PATH, 10)).rejects.toThrow('in time');
  expect(FileSystem.moveAsync).not.toHaveBeenCalled();

  downloads(200);
  expect(await fetchFile('https://x/all.zip', PATH, 1000)).toBe(200);
  expect(FileSystem.moveAsync).toHaveBeenCalledWith({ from: `${PATH}.part`, to: PATH });
});

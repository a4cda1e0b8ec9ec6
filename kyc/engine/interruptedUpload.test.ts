/*
 * Runs the clean-up at start against uploads stored at different ages, and counts how often it
 * deletes the leftover pictures.
 */
import { discardLeftovers } from '@device/files/discardFile';
import { keyValueStore } from '@device/store/storage';
import { Bootstrap } from './Bootstrap';
import { discardOldPictures, rememberUpload } from './interruptedUpload';
import { DocumentSide } from './vocabulary';

jest.mock('@device/files/discardFile', () => ({ discardLeftovers: jest.fn() }));

test('old pictures are kept for an hour after an interrupted upload, or until the sign-out', async () => {
  const deletions = async (ageMs?: number) => {
    jest.mocked(discardLeftovers).mockClear();
    await keyValueStore.clear();
    if (ageMs !== undefined) {
      // Only rememberUpload takes this earlier time. The clean-up reads the real clock again, so
      // it sees an upload of age ageMs.
      const now = jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() - ageMs);
      rememberUpload({ documentTypeString: 'pan', documentSide: DocumentSide.FRONT });
      now.mockRestore();
    }
    await discardOldPictures();
    return jest.mocked(discardLeftovers).mock.calls.length;
  };
  // Without a stored upload the pictures go; 60,000 ms is within the limit of 3,600,000 and
  // 3,700,000 is beyond it.
  expect([await deletions(), await deletions(60_000), await deletions(3_700_000)]).toEqual([
    1, 0, 1,
  ]);
  // Leaves a fresh upload and a count of 0, so the single call expected below comes from the
  // sign-out.
  expect(await deletions(60_000)).toBe(0);
  Bootstrap.terminateSdk();
  expect(discardLeftovers).toHaveBeenCalledTimes(1);
});

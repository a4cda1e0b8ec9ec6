/*
 * Runs `holdFile` and `keepHeldFiles` against a mocked `discardFile`, with two overlapping users
 * and a later third.
 */
import { discardFile } from '@device/files/discardFile';
import { holdFile, keepHeldFiles } from './heldFiles';

jest.mock('@device/files/discardFile', () => ({ discardFile: jest.fn() }));

test('copies are deleted when the last screen that needs them closes, each one once', () => {
  holdFile('front');
  const releaseUpload = keepHeldFiles();
  const releasePreview = keepHeldFiles();
  holdFile('back');
  releasePreview();
  expect(discardFile).not.toHaveBeenCalled();
  releaseUpload();
  // `forEach` on a Set also passes the key and the Set, so only each call's first argument is
  // compared.
  expect(jest.mocked(discardFile).mock.calls.map(([uri]) => uri)).toEqual(['front', 'back']);
  keepHeldFiles()();
  expect(discardFile).toHaveBeenCalledTimes(2);
});

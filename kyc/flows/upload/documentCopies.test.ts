/*
 * Checks against a mocked `discardFile` that the copies outlive the first of two releases and are
 * deleted at the second.
 */
import { discardFile } from '@device/files/discardFile';
import { addDocumentCopy, keepDocumentCopies } from './documentCopies';

jest.mock('@device/files/discardFile', () => ({ discardFile: jest.fn() }));

test('copies are deleted when the last screen that needs them closes, each one once', () => {
  addDocumentCopy('front');
  const releaseUpload = keepDocumentCopies();
  const releasePreview = keepDocumentCopies();
  addDocumentCopy('back');
  releasePreview();
  expect(discardFile).not.toHaveBeenCalled();
  releaseUpload();
  expect(jest.mocked(discardFile).mock.calls.map(([uri]) => uri)).toEqual(['front', 'back']);
  // The set is empty by now, so this further keep and release must add no call.
  keepDocumentCopies()();
  expect(discardFile).toHaveBeenCalledTimes(2);
});

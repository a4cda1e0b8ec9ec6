import { discardFile } from '@device/files/discardFile';
import { holdFile, keepHeldFiles } from './heldFiles';

jest.mock('@device/files/discardFile', () => ({ discardFile: jest.fn() }));

test('pictures go with the last screen that needs them, each once', () => {
  holdFile('front');
  const upload = keepHeldFiles();
  const preview = keepHeldFiles();
  holdFile('back');
  preview();
  expect(discardFile).not.toHaveBeenCalled();
  upload();
  expect(jest.mocked(discardFile).mock.calls.map(([address]) => address)).toEqual([
    'front',
    'back',
  ]);
  keepHeldFiles()();
  expect(discardFile).toHaveBeenCalledTimes(2);
});

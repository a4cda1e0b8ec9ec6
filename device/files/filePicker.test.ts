/*
 * Checks how the file picker turns the answers of the camera, the document dialog and the cache
 * folder into the app's own results. The camera and the document picker are mocked, so their
 * answers are set before each call. For recoverPhoto the test creates real entries in the
 * ImagePicker cache folder instead.
 */
import { getDocumentAsync } from 'expo-document-picker';
import { File, Paths } from 'expo-file-system';
import { launchCameraAsync } from 'expo-image-picker';
import { chooseFile, recoverPhoto, takePhoto } from './filePicker';

jest.mock('expo-image-picker', () => ({
  CameraType: { back: 'back' },
  launchCameraAsync: jest.fn(),
}));
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }));

const camera = jest.mocked(launchCameraAsync);

test('takePhoto returns the URI, media type, size and dimensions of the photo', async () => {
  // The missing file name becomes an undefined name in the photo, which toEqual treats like an
  // absent field.
  const asset = { uri: 'file:///a.jpg', width: 4000, height: 3000, fileName: null, fileSize: 9 };
  camera.mockResolvedValue({
    canceled: false,
    assets: [{ ...asset, mimeType: 'image/jpeg', type: 'image' }],
  });
  expect(await takePhoto()).toEqual({
    photo: { uri: 'file:///a.jpg', type: 'image/jpeg', size: 9, width: 4000, height: 3000 },
  });
});

test('cancelling returns no file, and an error of the camera is returned as its code', async () => {
  camera.mockResolvedValue({ canceled: true, assets: null });
  expect(await takePhoto()).toEqual({});
  camera.mockRejectedValue(Object.assign(new Error('refused'), { code: 'ERR_PERMISSION' }));
  expect(await takePhoto()).toEqual({ errorCode: 'ERR_PERMISSION' });
  jest.mocked(getDocumentAsync).mockResolvedValue({ canceled: true, assets: null });
  expect(await chooseFile(['image/*'])).toBeUndefined();
});

test('recoverPhoto returns the photo that the camera has saved since the given time', async () => {
  expect(await recoverPhoto(0)).toBeUndefined();
  const create = (name: string, content: string) => {
    const file = new File(Paths.cache, 'ImagePicker', name);
    file.create({ intermediates: true });
    file.write(content);
    return file;
  };
  // recoverPhoto accepts a file whose time equals the given one, so one millisecond more is needed
  // to rule out the earlier photo.
  const since = (create('earlier.jpeg', 'a').modificationTime ?? 0) + 1;
  // An empty file must be skipped whatever its time, because the camera has saved no photo in it.
  create('cancelled.jpeg', '');
  expect(await recoverPhoto(since)).toBeUndefined();
  const { uri } = create('photo.jpeg', 'abc');
  expect(await recoverPhoto(since)).toEqual({
    uri,
    name: 'photo.jpeg',
    type: 'image/jpeg',
    size: 3,
  });
});

import { getDocumentAsync } from 'expo-document-picker';
import { Directory, File, Paths } from 'expo-file-system';
import {
  CameraType,
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { ChosenFile, PhotoAnswer } from './filePickerTypes';

export type { ChosenFile, PhotoAnswer } from './filePickerTypes';

const OPTIONS: ImagePickerOptions = { mediaTypes: ['images'], quality: 1 };

/** Opens the camera on the back of the phone. */
export const takePhoto = (): Promise<PhotoAnswer> =>
  toPhotoAnswer(launchCameraAsync({ ...OPTIONS, cameraType: CameraType.back }));

/** Opens the phone's photo library. */
export const choosePhoto = (): Promise<PhotoAnswer> =>
  toPhotoAnswer(launchImageLibraryAsync(OPTIONS));

/**
 * Returns the photo of a camera that was open when Android closed the app, mostly on phones with
 * little memory. `since` is a time shortly before the camera opened, in milliseconds since 1970.
 *
 * The module's `getPendingResultAsync` can't be used: it only works if Android tells the app before
 * closing it. But the camera has saved the photo in the module's cache folder, in a file that is
 * empty until then.
 */
export async function recoverPhoto(since: number): Promise<ChosenFile | undefined> {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const photo = (folder.exists ? folder.list() : [])
    .filter((entry) => entry instanceof File)
    .find(({ size, modificationTime }) => size > 0 && (modificationTime ?? 0) >= since);
  return photo && { uri: photo.uri, name: photo.name, type: 'image/jpeg', size: photo.size };
}

async function toPhotoAnswer(picking: Promise<ImagePickerResult>): Promise<PhotoAnswer> {
  try {
    const [asset] = (await picking).assets ?? [];
    if (!asset) {
      return {};
    }
    const { uri, fileName, mimeType, fileSize, width, height } = asset;
    const name = fileName ?? undefined;
    return { photo: { uri, name, type: mimeType, size: fileSize, width, height } };
  } catch (error) {
    const { code = 'others' } = error as { code?: string };
    return { errorCode: code };
  }
}

/** Lets the user choose a file of the given media types. Returns undefined if the user cancels. */
export async function chooseFile(types: readonly string[]): Promise<ChosenFile | undefined> {
  const [asset] = (await getDocumentAsync({ type: [...types] })).assets ?? [];
  return asset && { uri: asset.uri, name: asset.name, type: asset.mimeType, size: asset.size };
}

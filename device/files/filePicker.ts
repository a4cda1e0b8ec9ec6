import { getDocumentAsync } from 'expo-document-picker';
import {
  CameraType,
  getPendingResultAsync,
  type ImagePickerOptions,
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
 * Returns the photo of a camera or library that was open when Android closed the app, mostly on
 * phones with little memory. Returns each photo once.
 */
export const recoverPhoto = (): Promise<PhotoAnswer> => toPhotoAnswer(getPendingResultAsync());

async function toPhotoAnswer(
  picking: ReturnType<typeof getPendingResultAsync>,
): Promise<PhotoAnswer> {
  try {
    const result = await picking;
    const [asset] = (result && 'assets' in result && result.assets) || [];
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

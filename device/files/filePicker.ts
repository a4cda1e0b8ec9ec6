import { getDocumentAsync } from 'expo-document-picker';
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

/** With the camera on the back of the phone. */
export const takePhoto = (): Promise<PhotoAnswer> =>
  answerOf(launchCameraAsync({ ...OPTIONS, cameraType: CameraType.back }));

/** From the phone's photo library. */
export const choosePhoto = (): Promise<PhotoAnswer> => answerOf(launchImageLibraryAsync(OPTIONS));

async function answerOf(asked: Promise<ImagePickerResult>): Promise<PhotoAnswer> {
  try {
    const [asset] = (await asked).assets ?? [];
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

/** One file of the given media types; none when the user goes back without one. */
export async function chooseFile(types: readonly string[]): Promise<ChosenFile | undefined> {
  const [asset] = (await getDocumentAsync({ type: [...types] })).assets ?? [];
  return asset && { uri: asset.uri, name: asset.name, type: asset.mimeType, size: asset.size };
}

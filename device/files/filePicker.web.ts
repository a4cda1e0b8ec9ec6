import type { ChosenFile, PhotoAnswer } from './filePickerTypes';

export type { ChosenFile, PhotoAnswer } from './filePickerTypes';

/** Opens the camera in browsers on phones, and a file dialog on other devices. */
export const takePhoto = (): Promise<PhotoAnswer> => askForPhoto('environment');

export const choosePhoto = (): Promise<PhotoAnswer> => askForPhoto();

/** A browser doesn't close a page while its file dialog is open. */
export const recoverPhoto = async (_since: number): Promise<ChosenFile | undefined> => undefined;

/** Lets the user choose a file of the given media types. Returns undefined if the user cancels. */
export async function chooseFile(types: readonly string[]): Promise<ChosenFile | undefined> {
  const file = await askForFile(types);
  return file && describe(file);
}

async function askForPhoto(camera?: string): Promise<PhotoAnswer> {
  const file = await askForFile(['image/*'], camera);
  if (!file) {
    return {};
  }
  try {
    const { width, height } = await createImageBitmap(file);
    return { photo: { ...describe(file), width, height } };
  } catch {
    return { errorCode: 'others' };
  }
}

function askForFile(types: readonly string[], camera?: string): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = types.join(',');
  if (camera) {
    input.capture = camera;
  }
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });
}

const describe = (file: File): ChosenFile => ({
  uri: URL.createObjectURL(file),
  name: file.name,
  type: file.type,
  size: file.size,
});

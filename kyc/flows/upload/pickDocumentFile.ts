import {
  type ChosenFile,
  chooseFile,
  choosePhoto,
  type PhotoAnswer,
  recoverPhoto,
  takePhoto,
} from '@device/files/filePicker';
import { isIos } from '@device/phone/platform';
import { shrinkPicture } from '@device/pictures/shrinkPicture';
import { Bootstrap } from '@kyc/engine/Bootstrap';
import type { UserEventKey } from '@kyc/engine/events';
import { trackEvent } from '@kyc/engine/trackEvent';
import type { PickedFile } from '@kyc/engine/types';
import type { UploadMethod } from '@kyc/engine/uiConfig';
import { PDF_FILE_TYPE } from '@kyc/engine/vocabulary';
import { addDocumentCopy } from './documentCopies';
import { ACCEPT, DENY, getCameraPermission, getReadStoragePermission } from './permissions';

interface Source {
  /** Setting of the UI configuration that makes the app ask for permission first. */
  check: 'cameraPermission' | 'storagePermission';
  ask: typeof getCameraPermission;
  pick: () => Promise<PickedFile | undefined>;
  events: readonly [android: UserEventKey, ios: UserEventKey];
}

const FILE_SOURCE: Source = {
  check: 'storagePermission',
  ask: getReadStoragePermission,
  pick: async () => fileOf(await chooseFile([PDF_FILE_TYPE, 'image/*'])),
  events: ['FILE_SCREEN_ACTION_ANDROID', 'FILE_SCREEN_ACTION_IOS'],
};

const SOURCES: Readonly<Record<string, Source | undefined>> = {
  Camera: {
    check: 'cameraPermission',
    ask: getCameraPermission,
    pick: async () => photoOf(await takePhoto()),
    events: ['CAMERA_SCREEN_ACTION_ANDROID', 'CAMERA_SCREEN_ACTION_IOS'],
  },
  Gallery: {
    check: 'storagePermission',
    ask: getReadStoragePermission,
    pick: async () => photoOf(await choosePhoto()),
    events: ['MEDIA_SCREEN_ACTION_ANDROID', 'MEDIA_SCREEN_ACTION_IOS'],
  },
};

const fileOf = (file?: ChosenFile): PickedFile | undefined =>
  file && { uri: file.uri, name: file.name ?? '', type: file.type ?? '', size: file.size ?? 0 };

const photoOf = ({ photo }: PhotoAnswer): PickedFile | undefined => {
  const file = fileOf(photo);
  return file && { ...file, aspectRatio: (photo?.width || 1) / (photo?.height || 1) };
};

/** iOS can't open the camera or a picker until the bottom sheet has closed. */
const SHEET_CLOSE_MS = 500;

/**
 * Lets the user take a photo or select a file. Returns undefined if the user cancels, if a
 * permission is missing, if something fails, or if the UI configuration has no `permissionChecks`.
 */
export async function pickDocumentFile(
  { type, permissionAlert: { heading, details, isCancellable } }: UploadMethod,
  shouldContinue: () => boolean,
): Promise<PickedFile | undefined> {
  const source = SOURCES[type] ?? FILE_SOURCE;
  try {
    const { permissionChecks } = Bootstrap.getUIConfig().sdkConfigs ?? {};
    if (!permissionChecks) {
      return undefined;
    }
    if (permissionChecks[source.check] && !(await source.ask(heading, details, isCancellable))) {
      return undefined;
    }
    if (isIos()) {
      await new Promise((done) => setTimeout(done, SHEET_CLOSE_MS));
    }
    if (!shouldContinue()) {
      return undefined;
    }
    const file = await source.pick();
    trackEvent(source.events[isIos() ? 1 : 0], { action: file ? ACCEPT : DENY });
    return file && { ...file, uri: await shrinkIfConfigured(file) };
  } catch {
    return undefined;
  }
}

/**
 * Like `pickDocumentFile`, for a photo during which Android closed the app. `startedAt` is a time
 * shortly before the camera opened.
 */
export async function recoverDocumentFile(startedAt: number): Promise<PickedFile | undefined> {
  try {
    const file = fileOf(await recoverPhoto(startedAt));
    return file && { ...file, uri: await shrinkIfConfigured(file) };
  } catch {
    return undefined;
  }
}

/**
 * Returns the URI of a smaller copy if the configuration asks for one, or else of the file itself.
 */
async function shrinkIfConfigured({ uri, type }: PickedFile): Promise<string> {
  addDocumentCopy(uri);
  const { imageCompression } = Bootstrap.getUIConfig().sdkConfigs ?? {};
  const isExcluded = imageCompression?.disabledFormats.some((format) => type.includes(format));
  if (!imageCompression?.enabled || isExcluded) {
    return uri;
  }
  const copy = await shrinkPicture(uri, imageCompression);
  addDocumentCopy(copy);
  return copy;
}

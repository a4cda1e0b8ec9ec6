/**
 * Lets the player choose a document from the gallery, the camera or the files. For apps that ask
 * for documents on their own screens, outside the KYC SDK.
 */
import {
  type ChosenFile,
  chooseFile,
  choosePhoto,
  type PhotoAnswer,
  takePhoto,
} from '@device/files/filePicker';
import { isIos } from '@device/phone/platform';
import { shrinkPicture } from '@device/pictures/shrinkPicture';
import { EventCategory, KycEvents } from '@platform/services/analytics/events';
import { trackAnalyticsEvent } from '@platform/services/analytics/tracking';
import { CAPTURE_TYPE } from './constants';

/** Result of all functions here. They never reject. */
type PickerResult =
  { success: true; documentDetails: ChosenFile } | { success: false; errorCode: unknown };

/**
 * A player who leaves a picker gets this result, and no error event is tracked.
 */
const CANCELLED: PickerResult = { success: false, errorCode: 'pickerCancelled' };

const MAX_SIDE = 2048;
const LIMITS = { maxWidth: MAX_SIDE, maxHeight: MAX_SIDE, format: 'JPEG', quality: 100 };

const DOCUMENTS = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'image/*',
];

type Mode = keyof typeof CAPTURE_TYPE;

function trackFailure(error: unknown, mode: Mode, category: string): PickerResult {
  const details = { documentType: 'PAN', error, mode, category };
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_KYC_DOCUMENT_ERROR, details);
  return { success: false, errorCode: error };
}

/**
 * An error code wins over a photo, and an answer with neither counts as cancelled. Only the four
 * listed fields are passed on, so width and height are dropped.
 */
export function pickerResponseHandling(
  { photo, errorCode }: PhotoAnswer = {},
  mode: Mode,
): PickerResult {
  if (errorCode) {
    return trackFailure(errorCode, mode, 'response_handling');
  }
  if (!photo) {
    return CANCELLED;
  }
  const { uri, type, name, size } = photo;
  return { success: true, documentDetails: { uri, type, name, size } };
}

async function withinLimits(photoAnswer: PhotoAnswer): Promise<PhotoAnswer> {
  const { photo } = photoAnswer;
  // A missing side counts as 0, so a photo of unknown dimensions passes unchanged. 2048 x 2048
  // also passes, while 3000 x 1500 is shrunk.
  if (!photo || Math.max(photo.width ?? 0, photo.height ?? 0) <= MAX_SIDE) {
    return photoAnswer;
  }
  const uri = await shrinkPicture(photo.uri, LIMITS);
  // `shrinkPicture` gives only a URI, so the new file is read to learn its size. The name stays
  // the same, even if its extension doesn't fit a JPEG.
  const { byteLength: size } = await (await fetch(uri)).arrayBuffer();
  return { photo: { uri, name: photo.name, type: 'image/jpeg', size } };
}

async function pick(
  openSystemPicker: () => Promise<PhotoAnswer>,
  mode: Mode,
): Promise<PickerResult> {
  // Covers both opening the picker and shrinking the photo, so a rejection of either becomes a
  // tracked failure of category 'picker'. An error code inside the answer is tracked as
  // 'response_handling' instead.
  try {
    return pickerResponseHandling(await withinLimits(await openSystemPicker()), mode);
  } catch (error) {
    return trackFailure(error, mode, 'picker');
  }
}

/** iOS can't open a picker until the bottom sheet with the button has closed. */
async function waitForSheetToClose(): Promise<void> {
  if (isIos()) {
    await new Promise((done) => setTimeout(done, 500));
  }
}

export function openPicker(): Promise<PickerResult> {
  return pick(choosePhoto, CAPTURE_TYPE.GALLERY);
}

export async function openCamera(): Promise<PickerResult> {
  await waitForSheetToClose();
  return pick(takePhoto, CAPTURE_TYPE.CAMERA);
}

export async function openDocument(): Promise<PickerResult> {
  await waitForSheetToClose();
  try {
    const documentDetails = await chooseFile(DOCUMENTS);
    return documentDetails ? { success: true, documentDetails } : CANCELLED;
  } catch (error) {
    // Only an `Error` with a message counts as a failure. Anything else that is thrown, such as a
    // plain string, ends as cancelled.
    const message = error instanceof Error && error.message;
    return message ? { success: false, errorCode: message } : CANCELLED;
  }
}

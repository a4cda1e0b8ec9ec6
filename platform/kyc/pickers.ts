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

/** For pages of an app that ask for documents themselves. None of these calls fails. */
type PickerResult =
  { success: true; documentDetails: ChosenFile } | { success: false; errorCode: unknown };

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

function refuse(error: unknown, mode: Mode, category: string): PickerResult {
  const details = { documentType: 'PAN', error, mode, category };
  trackAnalyticsEvent(EventCategory.KYC, KycEvents.MPF_KYC_DOCUMENT_ERROR, details);
  return { success: false, errorCode: error };
}

export function pickerResponseHandling(
  { photo, errorCode }: PhotoAnswer = {},
  mode: Mode,
): PickerResult {
  if (errorCode) {
    return refuse(errorCode, mode, 'response_handling');
  }
  if (!photo) {
    return CANCELLED;
  }
  const { uri, type, name, size } = photo;
  return { success: true, documentDetails: { uri, type, name, size } };
}

async function withinLimits(answer: PhotoAnswer): Promise<PhotoAnswer> {
  const { photo } = answer;
  if (!photo || Math.max(photo.width ?? 0, photo.height ?? 0) <= MAX_SIDE) {
    return answer;
  }
  const uri = await shrinkPicture(photo.uri, LIMITS);
  const { byteLength: size } = await (await fetch(uri)).arrayBuffer();
  return { photo: { uri, name: photo.name, type: 'image/jpeg', size } };
}

async function pick(ask: () => Promise<PhotoAnswer>, mode: Mode): Promise<PickerResult> {
  try {
    return pickerResponseHandling(await withinLimits(await ask()), mode);
  } catch (error) {
    return refuse(error, mode, 'picker');
  }
}

/** iOS opens nothing before the sheet has gone from which it was asked for. */
async function afterSheet(): Promise<void> {
  if (isIos()) {
    await new Promise((done) => setTimeout(done, 500));
  }
}

export function openPicker(): Promise<PickerResult> {
  return pick(choosePhoto, CAPTURE_TYPE.GALLERY);
}

export async function openCamera(): Promise<PickerResult> {
  await afterSheet();
  return pick(takePhoto, CAPTURE_TYPE.CAMERA);
}

export async function openDocument(): Promise<PickerResult> {
  await afterSheet();
  try {
    const documentDetails = await chooseFile(DOCUMENTS);
    return documentDetails ? { success: true, documentDetails } : CANCELLED;
  } catch (error) {
    const message = error instanceof Error && error.message;
    return message ? { success: false, errorCode: message } : CANCELLED;
  }
}

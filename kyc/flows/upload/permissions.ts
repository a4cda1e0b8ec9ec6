import { showAlert } from '@device/dialogs/alert';
import { openAppSettings } from '@device/phone/appSettings';
import { isIos } from '@device/phone/platform';
import {
  askMediaPermission,
  checkMediaPermission,
  type Medium,
} from '@device/pictures/mediaPermission';
import { trackEvent } from '@kyc/engine/trackEvent';

/** What the user decided, as events tell it. */
export const ACCEPT = 'Accept';
export const DENY = 'Deny';

const EVENTS = {
  camera: ['PHOTO_PERMISSION_ACTION_ANDROID', 'PHOTO_PERMISSION_ACTION_IOS'],
  pictures: ['MEDIA_PERMISSION_ACTION_ANDROID', 'MEDIA_PERMISSION_ACTION_IOS'],
} as const;

/** Whether the camera may be used now. The texts are for who has refused it for good. */
export const getCameraPermission = (heading: string, details: string, isCancellable: boolean) =>
  isAllowed('camera', { heading, details, isCancellable });

/** Whether pictures and files may be read now. */
export const getReadStoragePermission = (
  heading: string,
  details: string,
  isCancellable: boolean,
) => isAllowed('pictures', { heading, details, isCancellable });

interface Refusal {
  heading: string;
  details: string;
  isCancellable: boolean;
}

async function isAllowed(medium: Medium, refusal: Refusal): Promise<boolean> {
  const report = (action: string) => trackEvent(EVENTS[medium][isIos() ? 1 : 0], { action });
  try {
    let status = await checkMediaPermission(medium);
    // On iPhones the camera's first question belongs to the check: a yes to it is no event.
    if (status !== 'granted' && medium === 'camera' && isIos()) {
      status = await askMediaPermission(medium);
    }
    if (status === 'granted') {
      return true;
    }
    if (status === 'denied') {
      status = await askMediaPermission(medium);
    }
    if (status === 'granted') {
      report(ACCEPT);
      return true;
    }
    if (status !== 'denied') {
      report(DENY);
      if (await showNeedPermissionAlert(refusal)) {
        await openAppSettings();
      }
    }
    return false;
  } catch {
    return false;
  }
}

/** Answers whether the user wants to go on to the settings. */
function showNeedPermissionAlert({ heading, details, isCancellable }: Refusal): Promise<boolean> {
  return new Promise((answer) =>
    showAlert({
      title: heading,
      message: details,
      buttons: [{ text: 'Proceed', onPress: () => answer(true) }],
      onDismiss: isCancellable ? () => answer(false) : undefined,
    }),
  );
}

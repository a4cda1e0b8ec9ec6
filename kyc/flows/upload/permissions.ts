import { showAlert } from '@device/dialogs/alert';
import { openAppSettings } from '@device/phone/appSettings';
import { isIos } from '@device/phone/platform';
import {
  askMediaPermission,
  checkMediaPermission,
  type Medium,
} from '@device/pictures/mediaPermission';
import { trackEvent } from '@kyc/engine/trackEvent';

/** Values of `action` in user events about permissions and added files. */
export const ACCEPT = 'Accept';
export const DENY = 'Deny';

const EVENTS = {
  camera: ['PHOTO_PERMISSION_ACTION_ANDROID', 'PHOTO_PERMISSION_ACTION_IOS'],
  pictures: ['MEDIA_PERMISSION_ACTION_ANDROID', 'MEDIA_PERMISSION_ACTION_IOS'],
} as const;

/**
 * Returns whether the app may use the camera, and asks the user if necessary. After a final
 * refusal, an alert with the given texts offers to open the system's settings.
 */
export const getCameraPermission = (heading: string, details: string, isCancellable: boolean) =>
  requestAccess('camera', { heading, details, isCancellable });

/** Like `getCameraPermission`, but for reading pictures and files. */
export const getReadStoragePermission = (
  heading: string,
  details: string,
  isCancellable: boolean,
) => requestAccess('pictures', { heading, details, isCancellable });

interface RefusalAlert {
  heading: string;
  details: string;
  isCancellable: boolean;
}

async function requestAccess(medium: Medium, refusalAlert: RefusalAlert): Promise<boolean> {
  const trackAction = (action: string) => trackEvent(EVENTS[medium][isIos() ? 1 : 0], { action });
  try {
    let status = await checkMediaPermission(medium);
    // On iOS the camera permission is requested at once. If the user allows it here, no event is
    // sent.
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
      trackAction(ACCEPT);
      return true;
    }
    if (status !== 'denied') {
      trackAction(DENY);
      if (await showNeedPermissionAlert(refusalAlert)) {
        await openAppSettings();
      }
    }
    return false;
  } catch {
    return false;
  }
}

/** Returns whether the user wants to open the system's settings. */
function showNeedPermissionAlert({
  heading,
  details,
  isCancellable,
}: RefusalAlert): Promise<boolean> {
  return new Promise((resolve) =>
    showAlert({
      title: heading,
      message: details,
      buttons: [{ text: 'Proceed', onPress: () => resolve(true) }],
      onDismiss: isCancellable ? () => resolve(false) : undefined,
    }),
  );
}

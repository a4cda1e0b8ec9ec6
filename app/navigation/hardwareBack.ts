import { onHardwareBack } from '@device/screen/hardwareBack';
import { getNavigation } from './actions';
import { exitAlert } from './exitAlert';

/**
 * Handles the back button if no dialog or screen does: goes back one screen, or offers to close the
 * app.
 */
export function listenToHardwareBack(): void {
  onHardwareBack(() => {
    const navigation = getNavigation();
    if (navigation?.canGoBack()) {
      navigation.goBack();
    } else {
      exitAlert();
    }
    return true;
  });
}

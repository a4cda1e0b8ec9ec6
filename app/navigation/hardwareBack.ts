import { onHardwareBack } from '@device/screen/hardwareBack';
import { getNavigation } from './actions';
import { exitAlert } from './exitAlert';

/** The last one asked: what no dialog or screen takes goes one step back, at the end out of the app. */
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

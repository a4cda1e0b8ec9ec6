import { vibrate } from '@device/phone/vibration';
import { gameTableVariables } from './table/gameTableVariables';

/** The setting counts as it stands when the phone would vibrate, not when asked. */
export function execVibration(ms = 500): void {
  setTimeout(() => {
    if (gameTableVariables.VibrateEnabled) {
      vibrate(ms);
    }
  }, 0);
}

import { vibrate } from '@device/phone/vibration';
import { gameTableVariables } from './table/gameTableVariables';

/** Vibrates in the next task of the event loop, if the player's setting allows it at that time. */
export function execVibration(ms = 500): void {
  setTimeout(() => {
    if (gameTableVariables.VibrateEnabled) {
      vibrate(ms);
    }
  }, 0);
}

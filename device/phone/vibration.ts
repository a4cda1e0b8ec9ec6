import { Vibration } from 'react-native';

/** Does nothing where there is no motor, as in most browsers. */
export function vibrate(ms: number): void {
  Vibration.vibrate(ms);
}

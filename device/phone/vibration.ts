import { Vibration } from 'react-native';

/** Has no effect on devices without a vibration motor, and in most browsers. */
export function vibrate(ms: number): void {
  Vibration.vibrate(ms);
}

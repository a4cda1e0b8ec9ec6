import { Alert } from 'react-native';
import type { AlertContent } from './overlays';

/** Asks; unless it can be dismissed, only its buttons close it. */
export function showAlert({ title, message, buttons, onDismiss }: AlertContent): void {
  Alert.alert(title, message, [...buttons], { cancelable: onDismiss !== undefined, onDismiss });
}

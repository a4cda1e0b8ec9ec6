import { Alert } from 'react-native';
import type { AlertContent } from './overlays';

/** Asks; only its buttons close it. */
export function showAlert({ title, message, buttons }: AlertContent): void {
  Alert.alert(title, message, [...buttons], { cancelable: false });
}

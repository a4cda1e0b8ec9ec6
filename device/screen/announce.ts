import { AccessibilityInfo } from 'react-native';

/** Makes the screen reader say a text, if one is on. */
export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

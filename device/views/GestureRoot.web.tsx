import { View } from 'react-native';

/** A browser hands gestures to each control by itself. */
export const GestureRoot = View;

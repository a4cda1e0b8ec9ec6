import { View } from 'react-native';

/** Plain view, because gestures work everywhere in browsers. */
export const GestureRoot = View;

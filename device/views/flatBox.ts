import type { ViewStyle } from 'react-native';

/** Style for boxes that never overlap others. Has an effect only in browsers, see flatBox.web.ts. */
export const flatBox: Pick<ViewStyle, 'position' | 'zIndex'> = {};

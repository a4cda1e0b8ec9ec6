import type { ViewStyle } from 'react-native';

/** For what never lies over anything else; only browsers need to be told. */
export const flatBox: Pick<ViewStyle, 'position' | 'zIndex'> = {};

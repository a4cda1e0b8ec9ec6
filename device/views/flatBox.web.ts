import type { ViewStyle } from 'react-native';

// Browsers go through every box that may lie over others whenever anything on the page moves, and
// a long list has hundreds of them.
export const flatBox = { position: 'static', zIndex: 'auto' } as unknown as Pick<
  ViewStyle,
  'position' | 'zIndex'
>;

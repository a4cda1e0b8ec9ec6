import type { ViewStyle } from 'react-native';

/**
 * Style for boxes that never overlap others. React Native for the web lets every box overlap others by
 * default, and browsers check all such boxes whenever something on the page moves. In long lists there
 * are hundreds.
 */
export const flatBox = { position: 'static', zIndex: 'auto' } as unknown as Pick<
  ViewStyle,
  'position' | 'zIndex'
>;

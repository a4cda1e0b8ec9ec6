import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Makes a settings page almost as wide as the screen. */
export const pageStyles = StyleSheet.create({
  page: {
    width: SCREEN_WIDTH - 2 * normalize(12),
    marginRight: normalize(12),
    paddingHorizontal: normalize(20),
    paddingBottom: normalize(20),
  },
});

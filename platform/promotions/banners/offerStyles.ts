import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { StyleSheet } from 'react-native';

/** Width of an offer. */
const WIDTH = SCREEN_WIDTH / 1.07;

/** Styles for the list of offers. */
export const offerStyles = StyleSheet.create({
  heading: { marginTop: normalize(16), marginHorizontal: normalize(16) },
  wrapper: { alignSelf: 'center', marginVertical: 10 },
  picture: { width: WIDTH, height: SCREEN_HEIGHT / 5, borderRadius: 12 },
  /** Styles of the advertisement for the paid app. */
  ad: {
    alignSelf: 'center',
    width: normalize(328),
    marginVertical: normalize(8),
    borderRadius: normalize(10),
    overflow: 'hidden',
  },
  adAmongOffers: { width: WIDTH },
  adPicture: { height: 'auto', aspectRatio: 328 / 70 },
  empty: { alignItems: 'center', gap: normalize(12), padding: normalize(32) },
  emptyText: { textAlign: 'center', lineHeight: normalize(21) },
});

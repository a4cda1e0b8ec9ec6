/*
 * Plain style objects, built once when the module loads, so sizes that depend on the screen are
 * computed at that moment and stay fixed afterwards. Font sizes and line heights pass through
 * `normalize`, while margins, paddings and the dialog's close row use raw numbers. The dialog
 * group takes its dimensions from the screen constants and puts its container (zIndex 2) above the
 * black backdrop (zIndex 1). `as const` keeps values such as 'row' and 'absolute' as literal
 * types, which React Native's style types require; a plain `string` would not fit.
 */
import { normalize, SCREEN_HEIGHT, SCREEN_WIDTH } from '@platform/core/screen';
import { FONTS } from './theme';

/**
 * Scales both numbers in the same way, so `text(12, 14)` gives the regular font with
 * `normalize(12)` and `normalize(14)`. `headerFont` doesn't go through here: it sets a size only
 * and leaves font family and line height to the text that it is applied to.
 */
const text = (fontSize: number, lineHeight: number) => ({
  fontFamily: FONTS.regular,
  fontSize: normalize(fontSize),
  lineHeight: normalize(lineHeight),
});

/** Shared layouts, text sizes and spacings for the company's apps. This app doesn't use them. */
export const commonStyles = {
  bottom: { alignItems: 'flex-end', justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
  flexCol_0: { flex: 0, flexDirection: 'column' },
  flexCol_1: { flex: 1, flexDirection: 'column' },
  flexRow_0: { flex: 0, flexDirection: 'row' },
  flexRow_1: { flex: 1, flexDirection: 'row' },
  flexRowWrap: { flexDirection: 'row', flexWrap: 'wrap' },

  headerFont: { fontSize: normalize(16) },
  xSmallFont: text(7, 9),
  mSmallFont: text(9, 11),
  smallFont: text(10, 12),
  normalFont: text(12, 14),
  largeFont: text(14, 16),
  xlargeFont: text(16, 18),
  xxlargeFont: text(18, 20),
  xxxlargeFont: text(20, 24),
  xxxxlargeFont: text(22, 26),

  margin_S: { margin: 10 },
  margin_M: { margin: 16 },
  margin_L: { margin: 20 },
  marginHor_S: { marginHorizontal: 10 },
  marginHor_M: { marginHorizontal: 16 },
  marginHor_L: { marginHorizontal: 20 },
  marginVer_S: { marginVertical: 10 },
  marginVer_M: { marginVertical: 16 },
  marginVer_L: { marginVertical: 20 },
  padding_S: { padding: 10 },
  padding_M: { padding: 16 },
  padding_L: { padding: 20 },
  paddingHor_S: { paddingHorizontal: 10 },
  paddingHor_M: { paddingHorizontal: 16 },
  paddingHor_L: { paddingHorizontal: 20 },
  paddingVer_S: { paddingVertical: 10 },
  paddingVer_M: { paddingVertical: 16 },
  paddingVer_L: { paddingVertical: 20 },
} as const;

/** Styles for dialogs that look like `CustomModal` but don't use it. This app has none. */
export const customModalStyles = {
  container: {
    position: 'absolute',
    zIndex: 2,
    width: '100%',
    height: SCREEN_HEIGHT,
    flexDirection: 'column',
    alignItems: 'center',
    backgroundColor: 'transparent',
  },
  innerContainer: { position: 'absolute', width: SCREEN_WIDTH },
  backgroundContainer: {
    position: 'absolute',
    zIndex: 1,
    width: SCREEN_WIDTH,
    height: SCREEN_HEIGHT,
    backgroundColor: '#000000',
  },
  closeButtonWrapper: {
    width: SCREEN_WIDTH,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    paddingRight: 16,
    paddingBottom: 17,
  },
} as const;

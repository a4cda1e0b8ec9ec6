import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { FONTS } from './theme';

const text = (fontSize: number, lineHeight: number): TextStyle => ({
  fontFamily: FONTS.regular,
  fontSize,
  lineHeight,
});
const box = (flexDirection: 'row' | 'column', flex: number): ViewStyle => ({ flexDirection, flex });

const [S, M, L] = [10, 16, 20];

/** Layouts that many platform screens share. */
export const commonStyles = StyleSheet.create({
  bottom: { alignItems: 'flex-end', justifyContent: 'flex-end' },
  center: { alignItems: 'center', justifyContent: 'center' },
  flexCol_0: box('column', 0),
  flexCol_1: box('column', 1),
  flexRow_0: box('row', 0),
  flexRow_1: box('row', 1),
  flexRowWrap: { flexDirection: 'row', flexWrap: 'wrap' },
  headerFont: { fontSize: 16 },
  xSmallFont: text(7, 9),
  mSmallFont: text(9, 11),
  smallFont: text(10, 12),
  normalFont: text(12, 14),
  largeFont: text(14, 16),
  xlargeFont: text(16, 18),
  xxlargeFont: text(18, 20),
  xxxlargeFont: text(20, 24),
  xxxxlargeFont: text(22, 26),
  margin_S: { margin: S },
  margin_M: { margin: M },
  margin_L: { margin: L },
  marginHor_S: { marginHorizontal: S },
  marginHor_M: { marginHorizontal: M },
  marginHor_L: { marginHorizontal: L },
  marginVer_S: { marginVertical: S },
  marginVer_M: { marginVertical: M },
  marginVer_L: { marginVertical: L },
  padding_S: { padding: S },
  padding_M: { padding: M },
  padding_L: { padding: L },
  paddingHor_S: { paddingHorizontal: S },
  paddingHor_M: { paddingHorizontal: M },
  paddingHor_L: { paddingHorizontal: L },
  paddingVer_S: { paddingVertical: S },
  paddingVer_M: { paddingVertical: M },
  paddingVer_L: { paddingVertical: L },
});

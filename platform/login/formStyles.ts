import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { StyleSheet } from 'react-native';

interface FieldState {
  isFocused: boolean;
  isFilled: boolean;
  /** The server or the app has rejected the value of the field. */
  isWrong: boolean;
}

export const CARET = PALETTE.act;
/** Colour of links on a dark background. */
export const LINK = '#4CE0A6';

export function fieldEdge({ isFocused, isFilled, isWrong }: FieldState): { borderColor: string } {
  if (isWrong) {
    return { borderColor: PALETTE.warning };
  }
  if (isFocused) {
    return { borderColor: CARET };
  }
  return { borderColor: isFilled ? PALETTE.fieldLine : 'rgba(255, 255, 255, 0.28)' };
}

/** Styles shared by the forms for the phone number, the one-time password and the referral code. */
export const formStyles = StyleSheet.create({
  heading: { lineHeight: normalize(26), textAlign: 'center' },
  instruction: {
    color: PALETTE.quiet,
    lineHeight: normalize(18),
    marginTop: normalize(3),
    textAlign: 'center',
  },
  field: {
    height: normalize(56),
    borderRadius: normalize(10),
    borderWidth: 1.5,
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  input: { color: COLORS.white, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0, padding: 0 },
  button: { height: normalize(56), borderRadius: normalize(10), marginTop: normalize(14) },
});

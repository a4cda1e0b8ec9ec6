import { normalize } from '@platform/core/screen';
import { COLORS } from '@platform/ui/theme';
import { StyleSheet } from 'react-native';

/** What the number form and the code form have in common. */
export const formStyles = StyleSheet.create({
  heading: { lineHeight: normalize(26), textAlign: 'center' },
  instruction: {
    color: 'rgba(255, 255, 255, 0.7)',
    lineHeight: normalize(18),
    marginTop: normalize(3),
    textAlign: 'center',
  },
  field: {
    height: normalize(56),
    borderRadius: normalize(10),
    borderWidth: 1.4,
    borderColor: '#8F6BD0',
    backgroundColor: 'rgba(0, 0, 0, 0.25)',
  },
  input: { color: COLORS.white, minWidth: 0, outlineStyle: 'solid', outlineWidth: 0, padding: 0 },
  button: { height: normalize(56), borderRadius: normalize(10), marginTop: normalize(14) },
});

import { COLORS } from '@app/ui/theme';
import { DarkTheme, type Theme } from '@react-navigation/native';

/** What lies behind all screens. On phones it shines through the hair between a border and a gradient. */
export const NAVIGATION_THEME: Theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: COLORS.Purple3, card: COLORS.Purple3 },
};

import { COLORS } from '@app/ui/theme';
import { DarkTheme, type Theme } from '@react-navigation/native';

/** What lies behind all screens. On phones it shows in the fine gap between a border and a gradient. */
export const NAVIGATION_THEME: Theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: COLORS.Purple3, card: COLORS.Purple3 },
};

import { COLORS } from '@app/ui/theme';
import { DarkTheme, type Theme } from '@react-navigation/native';

/**
 * Background behind all screens. On phones it is visible in the fine gap between a border and a
 * gradient.
 */
export const NAVIGATION_THEME: Theme = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: COLORS.Purple3, card: COLORS.Purple3 },
};

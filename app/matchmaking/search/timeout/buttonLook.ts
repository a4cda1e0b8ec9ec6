/*
 * Maps the type of an offer's button to its component and label colour.
 */
import { BouncyButtonType } from '@app/ui/buttonColors';
import { COLORS } from '@app/ui/theme';

const BOUNCY: readonly string[] = [
  BouncyButtonType.GREEN_BLACK,
  BouncyButtonType.GREEN_WHITE,
  BouncyButtonType.WHITE_BLACK,
];

const DARK_LABELS: readonly string[] = [BouncyButtonType.WHITE_BLACK, 'GRAY', 'YELLOW', 'WHITE'];

export const isBouncyButton = (type: string): type is BouncyButtonType => BOUNCY.includes(type);

/**
 * Types not listed get white: 'YELLOW' gives black, 'GREEN' or an unknown type white.
 */
export const getFontColor = (type: string): string =>
  DARK_LABELS.includes(type) ? COLORS.Black : COLORS.White;

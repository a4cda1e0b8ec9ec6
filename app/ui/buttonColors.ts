/*
 * Holds the colours of buttons: pairs of fill and edge, and gradients that come from the default
 * lobby theme.
 */
import { PALETTE } from '@device/views/palette';
import { DEFAULT_LOBBY_THEME } from './theme';

const { buttons } = DEFAULT_LOBBY_THEME.lobby;

export const BouncyButtonType = {
  GREEN_BLACK: 'GREEN_BLACK',
  GREEN_WHITE: 'GREEN_WHITE',
  WHITE_BLACK: 'WHITE_BLACK',
  RED_WHITE: 'RED_WHITE',
  BLACK_WHITE: 'BLACK_WHITE',
} as const;
/**
 * Has the same name as the object above, so one import serves as value and as type.
 */
export type BouncyButtonType = keyof typeof BouncyButtonType;

export const bouncyColors: Readonly<Record<BouncyButtonType, { fill: string; edge: string }>> = {
  GREEN_BLACK: { fill: '#009E2B', edge: PALETTE.background },
  GREEN_WHITE: { fill: '#009E2B', edge: '#FFFFFF' },
  WHITE_BLACK: { fill: '#FFFFFF', edge: PALETTE.background },
  RED_WHITE: { fill: PALETTE.alarm, edge: '#FFFFFF' },
  BLACK_WHITE: { fill: PALETTE.background, edge: '#FFFFFF' },
};

const GRADIENTS = {
  GREEN: buttons.grad_green,
  PURPLE: buttons.grad_purple,
  GRAY: buttons.grad_grey,
  YELLOW: buttons.grad_yellow,
  WHITE: buttons.white,
  BLACK: buttons.black,
  OPAQUE: buttons.opaque,
  TRANSPARENT: buttons.transparent,
} as const;
export type ButtonType = keyof typeof GRADIENTS;

/**
 * `Object.hasOwn` skips inherited names. With `in`, "toString" would count as a button type.
 */
const isButtonType = (type: string): type is ButtonType => Object.hasOwn(GRADIENTS, type);

/**
 * Takes any string, and falls back to green for an unknown one, so callers get a pair of colours
 * in any case.
 */
export const getGradColor = (type: string): readonly [string, string] =>
  GRADIENTS[isButtonType(type) ? type : 'GREEN'];

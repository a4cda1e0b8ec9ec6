/*
 * Holds the names that the parts of the table share for toasts, tooltips, animations, settings and
 * log lines, and the types of the events that carry them. The constants exist at run time, while
 * the declaration at the end only adds types to the event bus. Both must change together, because
 * the payloads are derived from the keys of the constants.
 */
import { HOME_COLOUR } from '@app/protocol/table/vocabulary';
import { twoWay } from '@platform/core/enumeration';

/**
 * Each key equals its value, and the event payloads rely on that: they are typed by `keyof
 * typeof`, yet callers pass values such as `NETWORK_TOAST.NO_INTERNET`. A value that differs from
 * its key would no longer fit the payload.
 */
export const NETWORK_TOAST = {
  WEAK_INTERNET: 'WEAK_INTERNET',
  NO_INTERNET: 'NO_INTERNET',
  INTERNET_IS_BACK: 'INTERNET_IS_BACK',
  APP_STATE_CHANGE: 'APP_STATE_CHANGE',
  NONE: 'NONE',
} as const;

export const PING_STRENGTH = {
  LOW: 'LOW',
  NONE: 'NONE',
  WEAK: 'WEAK',
  HIGH: 'HIGH',
  NO_INTERNET: 'NO_INTERNET',
} as const;

/** The four corners of the board, clockwise from the home player, who always sits at 1. */
export const Quadrant = twoWay({ BL: 1, TL: 2, TR: 3, BR: 4 });

/** The colours in the quadrants 1 to 4, by the colour of the home player. */
export const profileColorOrder = {
  [HOME_COLOUR.NULL]: [HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED],
  [HOME_COLOUR.GREEN]: [HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED],
  [HOME_COLOUR.YELLOW]: [HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED, HOME_COLOUR.GREEN],
  [HOME_COLOUR.BLUE]: [HOME_COLOUR.BLUE, HOME_COLOUR.RED, HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW],
  [HOME_COLOUR.RED]: [HOME_COLOUR.RED, HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE],
} as const;

/**
 * Here the values differ from the keys, so `keyof typeof` gives the capital names and not the
 * words in lower case.
 */
export const HOME_COLOR_DESCRIPTION = {
  GREEN: 'green',
  RED: 'red',
  YELLOW: 'yellow',
  BLUE: 'blue',
} as const;

export const SETTINGS_COMPONENETS = {
  EMPTY: 'EMPTY',
  SETTING_CONTAINER: 'SETTING_CONTAINER',
  REPORT_ISSUE: 'REPORT_ISSUE',
  SECURITY: 'SECURITY',
  RNG_CERTIFICATE: 'RNG_CERTIFICATE',
  SOUND: 'SOUND',
  VIBRATE: 'VIBRATE',
} as const;

/**
 * `TouchTip` below repeats three of these names by hand. Renaming one here doesn't change it
 * there.
 */
export const TOOL_TIPS = {
  /** There is no tooltip. */
  NONE: 'NONE',
  DICE_ROLLED: 'DICE_ROLLED',
  LIVES_LEFT: 'LIVES_LEFT',
  EXTRA_TURN: 'EXTRA_TURN',
  ROLL_THE_DICE: 'ROLL_THE_DICE',
  TAP_PAWN: 'TAP_PAWN',
  AUTO_ROLL: 'AUTO_ROLL',
  EXTRA_TIME: 'EXTRA_TIME',
  NEW_DICE_FTUX: 'NEW_DICE_FTUX',
  WAIT_FOR_TURN: 'WAIT_FOR_TURN',
} as const;

/** Tooltips that answer a touch which the dice or a pawn can't follow. */
export type TouchTip = 'WAIT_FOR_TURN' | 'ROLL_THE_DICE' | 'DICE_ROLLED';

export const TOAST = {
  NONE: 'NONE',
  NO_MOVE_POSSIBLE: 'NO_MOVE_POSSIBLE',
  FINAL_TURN: 'FINAL_TURN',
} as const;

export const GAME_ANIMATION_TYPE = {
  NONE: 'NONE',
  SAFE_ZONE: 'SAFE_ZONE',
  HOME: 'HOME',
  KILL: 'KILL',
} as const;

/** First item of a line in the battle log. */
export const LOGS_TYPE = {
  GT_MODAL: 'GAME_TABLE_MODAL',
  PAWN: 'PAWN',
  SERVER_MESSAGE: 'RECEIVED',
  GT_SOCKET: 'GAME_TABLE_SOCKET',
  CLIENT_MESSAGE: 'CLIENT_MESSAGE',
  EMOJI: 'EMOJI',
  GT_TOP_ROW: 'GAME_TABLE_TOP_ROW',
  DIE: 'DIE',
  TOOL_TIP: 'TOOL_TIP',
  AUDIO: 'AUDIO',
  GT_SETTINGS: 'GAME_TABLE_SETTINGS',
  APP_STATE: 'APP_STATE',
  GAME_ANIMATIONS: 'GAME_ANIMATIONS',
  AUTO_ROLL: 'AUTO_ROLL',
} as const;

/**
 * Declaration merging adds these entries to the interface of the bus. It leaves no code behind, so
 * nothing is registered or emitted here.
 */
declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    START_COUNTDOWN: { startDelay: number };
    GAME_ANIMATION: { cellPosition: number; animationType: keyof typeof GAME_ANIMATION_TYPE };
    /**
     * Narrower than the keys of `TOOL_TIPS`: the event carries only the answers to a touch, so
     * `EXTRA_TIME`, for example, isn't accepted.
     */
    TOOL_TIPS: { type: TouchTip };
    PLUS_POINTS: { playerId: number; dieRoll: number; extra: number };
    TOAST: { type: keyof typeof TOAST; targetToast?: keyof typeof TOAST };
    AUTO_ROLL_ENABLED: undefined;
    /**
     * Only the type and `from` are required. A lost network is reported with just these two, since
     * no ping was measured for it.
     */
    NETWORK_TOAST: {
      networkToastType: keyof typeof NETWORK_TOAST;
      targetNetworkToast?: keyof typeof NETWORK_TOAST;
      from: string;
      p99?: number;
      pingThreshold?: number;
    };
    PING_STRENGTH: { pingStrength: keyof typeof PING_STRENGTH };
    CASA: { tournamentId: number; casaActive: boolean };
    EXTRA_MOVE: { eventName: string; playerId: number; eventSpecificData?: string };
  }
}

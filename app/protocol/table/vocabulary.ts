import { twoWay } from '@platform/core/enumeration';

/** Close codes of both sockets. */
export const CLOSE_TYPE = twoWay({
  CUSTOM_CLOSE: 1020,
  /** Final: the connection is cleaned up and never reopened. */
  NO_RECONN: 1030,
  APP_STATE_CHANGE: 1050,
  /** A connection that is still not open when the connect watchdog fires. */
  AUTO_RECONN: 1060,
  CONSECUTIVE_PING_MISS: 1070,
  INTERNET_UNREACHABLE: 1080,
  CUSTOM_RECONN: 1090,
});

export const SOCKET_TYPE = {
  GAME_TABLE: 'GAME_TABLE',
  GAME_LOBBY: 'GAME_LOBBY',
} as const;

/** Network events of the sockets: listeners treat every kind but `STABLE` as "reconnecting". */
export const NETWORK = {
  PING_MISS: 'PING_MISS',
  SOCKET_DISCONNECTION: 'SOCKET_DISCONNECTION',
  STABLE: 'STABLE',
} as const;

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

export const NETWORK_MODAL = {
  weak_internet_before_join_api: 'weak_internet_before_join_api',
  reconnecting_before_join_api: 'reconnecting_before_join_api',
  no_internet_before_join_api: 'no_internet_before_join_api',
  reconnecting_after_join_api: 'reconnecting_after_join_api',
  no_internet_after_join_api: 'no_internet_after_join_api',
  match_cancelled: 'match_cancelled',
  no_internet_game_table: 'no_internet_game_table',
  NONE: 'NONE',
} as const;

export const LOADER_ITEM = {
  CONNECTING: 'CONNECTING',
  RECONNECTING: 'RECONNECTING',
} as const;

export const GAME_ID = twoWay({ RARA: 230 });

export const GAME_MODE = twoWay({ TIME_BASED: 1, TURN_BASED: 2 });

export const HOME_COLOUR = twoWay({ NULL: 0, GREEN: 1, YELLOW: 2, BLUE: 3, RED: 4 });
export type HomeColour = 0 | 1 | 2 | 3 | 4;

/** The four corners of the board, clockwise from the home player, who always sits at 1. */
export const Quadrant = twoWay({ BL: 1, TL: 2, TR: 3, BR: 4 });
export type QuadrantNumber = 1 | 2 | 3 | 4;

/** By the home player's colour: the colours seated at places 1 to 4. */
export const profileColorOrder = {
  [HOME_COLOUR.NULL]: [HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED],
  [HOME_COLOUR.GREEN]: [HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED],
  [HOME_COLOUR.YELLOW]: [HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE, HOME_COLOUR.RED, HOME_COLOUR.GREEN],
  [HOME_COLOUR.BLUE]: [HOME_COLOUR.BLUE, HOME_COLOUR.RED, HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW],
  [HOME_COLOUR.RED]: [HOME_COLOUR.RED, HOME_COLOUR.GREEN, HOME_COLOUR.YELLOW, HOME_COLOUR.BLUE],
} as const;

export const HOME_COLOR_DESCRIPTION = {
  GREEN: 'green',
  RED: 'red',
  YELLOW: 'yellow',
  BLUE: 'blue',
} as const;

export const PLAYER_STATE = twoWay({ IDLE: 0, PLAYER_READY: 10, GAME_ENDED: 20, FORFEIT: 30 });

export const DICE_STATE = twoWay({
  NOT_SHOWN: 0,
  ASKING_FOR_TAP: 1,
  START_ROLL_ANIM: 2,
  DICE_REVEALED: 3,
  TURN_PROCESSED: 4,
});

export const SERVER_ACTION_TYPE = { EXTRA_MOVE: 'EXTRA_MOVE' } as const;

export const ChatMessageType = twoWay({ RAW_TEXT: 0, EMOJI: 1 });

export const BATTLE_RESULT_TYPE = twoWay({
  NO_RESULT: 0,
  WIN: 1,
  LOST: 2,
  TIE: 3,
  FORFEIT: 4,
  CANCELLED: 5,
  AUTO_FORFEIT: 6,
  KICKED_OUT: 7,
  SOFT_KICK_OUT: 8,
});

/** By result: the key of its delay in the game configuration's `gameEndGratificationDelay`. */
export const WIN_TYPE_STRING: { readonly [result: number]: string | undefined } = {
  [BATTLE_RESULT_TYPE.NO_RESULT]: 'NO_RESULT',
  [BATTLE_RESULT_TYPE.WIN]: 'WIN',
  [BATTLE_RESULT_TYPE.TIE]: 'TIE',
  [BATTLE_RESULT_TYPE.LOST]: 'LOST',
  [BATTLE_RESULT_TYPE.AUTO_FORFEIT]: 'AUTO_FORFEIT',
  [BATTLE_RESULT_TYPE.FORFEIT]: 'FOREFIET',
  [BATTLE_RESULT_TYPE.KICKED_OUT]: 'KICKED_OUT',
  [BATTLE_RESULT_TYPE.CANCELLED]: 'CANCELLED',
};

export const FAIR_PLAY_STATUS = {
  NONE: 'NONE',
  LOADING: 'LOADING',
  VERIFIED: 'VERIFIED',
  VIOLATED_SOFT: 'VIOLATED_SOFT',
  VIOLATED_HARD: 'VIOLATED_HARD',
} as const;

export const GAME_TABLE_MODAL = {
  LOADER: 'LOADER',
  FORFEIT: 'FORFEIT',
  LEADERBOARD_FORFEIT: 'LEADERBOARD_FORFEIT',
  GAME_PLAY_RULES: 'GAME_PLAY_RULES',
  REPORT_ISSUE: 'REPORT_ISSUE',
  SECURITY: 'SECURITY',
  RNG_CERTIFICATE: 'RNG_CERTIFICATE',
  SETTINGS: 'SETTINGS',
  SUPERBOOST: 'SUPERBOOST',
  NONE: 'GAME_TABLE_NONE',
  MATCH_CANCELLED_NETWORK: 'MATCH_CANCELLED_NETWORK',
  NO_INTERNET: 'GAME_TABLE_NO_INTERNET',
  LEADERBOARD_OPPONENT_FORFEIT: 'LEADERBOARD_OPPONENT_FORFEIT',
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

export const TOOL_TIPS = {
  /** Hides the tooltip. */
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

/** First item of a log line. */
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

/** The currency of a prize. */
export const BATTLE_REWARD_TYPE = twoWay({ CASH: 0, DISCOUNT_CREDITS: 1 });

/** The wallet that an entry fee is taken from. */
export const WALLET_TYPE = twoWay({ BONUS: 0, DISCOUNT_CREDITS: 1 });

/** The screen that a join starts from. */
export const SCREEN = { CASH_GAME: 'CASH_GAME', TOURNAMENT: 'TOURNAMENT' } as const;

export const TAG_TYPE = twoWay({ CENTER_TOP: 1, TOP_RIGHT: 2 });

export const GET_APP_ACTION = twoWay({ AD_BUTTON: 1, AD_BANNER: 2 });

export const REMATCH_BTN_SOURCE = {
  END_GAME_SCREEN: 'END_GAME_SCREEN',
  CONTEST_SEARCH_TIMEOUT: 'CONTEST_SEARCH_TIMEOUT',
  IN_APP_NOTIFICATION: 'IN_APP_NOTIFICATION',
} as const;

export const LB_DETAIL_SOURCE = {
  WS_UPDATE: 'WS_UPDATE',
  END_GAME: 'END_GAME',
  RESULT_DEEPLINK: 'RESULT_DEEPLINK',
  JOIN_CTA: 'JOIN_CTA',
  PRIZE_STRUCTURE: 'PRIZE_STRUCTURE',
  DETAILS_SCREEN: 'DETAILS_SCREEN',
  ENTRY_AND_GAMES: 'ENTRY_AND_GAMES',
  FLOATING_TILE: 'FLOATING_TILE',
} as const;

export const EXPERIMENT = {
  LOBBY_VARIANT: 'lobby_variant',
  ADD_CASH_PACKS: 'add_cash_packs',
  OSTRA_KYC_EXP: 'newKycFlow',
} as const;

/*
 * Fixed vocabularies for matchmaking and the end of a game: connection dialogs, result names, fair
 * play states, overlays and rematch sources. The tables hold no state. `WIN_TYPE_STRING` turns a
 * numeric result into a configuration key, and gives undefined for a number it doesn't list.
 */
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';

/**
 * Each value repeats its key, and `as const` keeps the literal types, so a union of the allowed
 * strings can be derived from this object.
 */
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

/** Keys of `gameEndGratificationDelay` in the game configuration, by result. */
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

/**
 * `NONE` is a non-empty string and therefore truthy: compare with it explicitly.
 */
export const FAIR_PLAY_STATUS = {
  NONE: 'NONE',
  LOADING: 'LOADING',
  VERIFIED: 'VERIFIED',
  VIOLATED_SOFT: 'VIOLATED_SOFT',
  VIOLATED_HARD: 'VIOLATED_HARD',
} as const;

/** Overlays on the table between the last move and the next screen. */
export const EndGameHighlightType = {
  NONE: 0,
  NORMAL_LOADER: 1,
  FAIR_PLAY: 2,
  GRATIFICATION: 3,
} as const;

/**
 * Keep key and value equal when adding a source.
 */
export const REMATCH_BTN_SOURCE = {
  END_GAME_SCREEN: 'END_GAME_SCREEN',
  CONTEST_SEARCH_TIMEOUT: 'CONTEST_SEARCH_TIMEOUT',
  IN_APP_NOTIFICATION: 'IN_APP_NOTIFICATION',
} as const;

/*
 * Named numeric codes for the game table: modes, home colours, player and dice states, chat
 * message types and battle results.
 */
import { twoWay } from '@platform/core/enumeration';

export const GAME_MODE = twoWay({ TIME_BASED: 1, TURN_BASED: 2 });

export const HOME_COLOUR = twoWay({ NULL: 0, GREEN: 1, YELLOW: 2, BLUE: 3, RED: 4 });
/**
 * Written out by hand, so a code added to `HOME_COLOUR` must be added here, too.
 */
export type HomeColour = 0 | 1 | 2 | 3 | 4;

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

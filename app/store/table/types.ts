import type {
  BattlePlayer,
  EndPlayerInfo,
  GameResult,
  ScoreInfo,
  TurnInfo,
} from '@app/protocol/table/tableSchema';
import type { HomeColour } from '@app/protocol/table/vocabulary';

/**
 * Variables of the table server. Only those that the app reads are listed. All values are text:
 * `player/serverVariables.ts` converts them to booleans and numbers.
 */
type ServVars<Name extends string> = { readonly [N in Name]?: string };

export type GameVariables = ServVars<
  | 'isDiceRevealed'
  | 'isTurnProcessed'
  | 'isPawnMovementPossible'
  | 'isGamePaused'
  | 'totalExtraTime'
  | 'extraTimeStartTime'
  | 'gameDuration'
  | 'gameTimerEndTs'
  | 'playerSeating'
  | 'playersListFinalTurn'
  | 'prizeDist'
>;
export type PlayerVariables = ServVars<'color' | 'dieRoll' | 'missMoves' | 'turnCount'>;
export type PawnVariables = ServVars<'canSelect' | 'pathIndex'>;

export type TablePlayer = Pick<BattlePlayer, 'playerState'> &
  Partial<Omit<BattlePlayer, 'servVars'>> & { servVars?: PlayerVariables };

export interface Pawn {
  owner: number;
  /** Server cell id 1 to 76; 0 when the server gave no usable position. */
  positionId: number;
  /** The cell before the last move. */
  oldPositionId: number;
  /** True if the last move was the way back to the start after a kill. */
  isKilled?: boolean;
  timeElapsed?: number;
  servVars: PawnVariables;
}

export interface GameStateRecord {
  /** A `GAME_STATES_ENUM` value. */
  gameState: number;
  servVars: GameVariables;
}

export interface GameTimer {
  /**
   * Time from which the app counts the elapsed time that it sends with its actions, on the
   * monotonic clock.
   */
  startTime: number;
  startDelay: number;
  timeLeftToEnd: number;
  totalDuration: number;
  timeElapsed: number;
}

export interface GameConfig {
  gameMode: number;
  maxMovesPerPlayer: number;
  timerEndWarning: number;
  ftuxFlag: boolean;
  initGameTipsInfo: { text: string; duration: number }[];
  isForFeitPeanalizeFlag: boolean;
  pointsDeductedOnForfeit: number;
  pointsAddedOnWin: number;
  fpvCheck: boolean;
  showEndGameScreenGratification: boolean;
  gameEndGratificationDelay: Record<string, number>;
}

/** The result with the players' entries by player id. */
export type TableResult = Omit<GameResult, 'endGameInfo'> & {
  endGameInfo: Record<number, EndPlayerInfo>;
};

export interface EmojiNudge {
  emojiType: number;
  forPlayerId: number;
  emojiId?: string;
  show: true;
}

/** State of the current game. `Partial` objects are empty until the server has sent them. */
export interface GameTableState {
  userInfo: { playerId?: number };
  players: Record<number, TablePlayer>;
  pawns: Record<string, Pawn>;
  /** The pawns on each server cell id 0 to 76 in order of arrival; the last one is drawn on top. */
  CellToPawnMap: readonly (readonly string[])[];
  /** The pawns drawn on the board. */
  pawnsList: string[];
  homeColor: HomeColour;
  /** The keys are player ids. */
  playerColors: Record<number, HomeColour>;
  /** The player's quadrant (1 to 4), by player id. */
  playerQuadMap: Record<number, number>;
  /** Player ids, by quadrant. */
  quadPlayerMap: Record<number, number>;
  gameState: Partial<GameStateRecord>;
  gameTimer: Partial<GameTimer>;
  turnInfo: Partial<TurnInfo>;
  prevTurnInfo: Partial<TurnInfo>;
  /**
   * The last turn that the server has processed. The server clears `isTurnProcessed` before it
   * sends the next turn, and in between the old turn would look like a new one.
   */
  processedTurnId: number | null;
  gameResult: Partial<TableResult>;
  endGame: { endGameReason?: string };
  gameConfig: Partial<GameConfig>;
  /** True from the home player's roll until a pawn is picked or the next turn starts. */
  diceRolled: boolean;
  /**
   * True when the game has ended, or waits for a decision after the opponent has left: pawns, dice
   * and turn effects stop.
   */
  stopGameAnimationAndSound: boolean;
  endGameScreenVisible: boolean;
  triggerTipsQueue: boolean;
  emojiFtux: EmojiNudge | null;
  highlightPawns: { playerId: number } | null;
  showPreGameFtux: boolean;
  /**
   * Increases with every full state from the server. All other fields can be the same in two full
   * states, so code that has to react to each one watches this number.
   */
  gameStateNumber: number;
}

/** Payloads of the actions that change the table state, by action type. */
export interface TablePayloads {
  GAME_STATE: Partial<GameTableState>;
  TURN_INFO: { turnInfo: TurnInfo };
  FORCED_POSITION_UPDATE: {
    pawns: Record<string, Pick<Pawn, 'owner' | 'positionId' | 'isKilled'>>;
  };
  GAME_OBJECT_SERV_VARS_UPDATE: { pawns: Record<string, Pick<Pawn, 'servVars'>> };
  GAME_STATE_SERV_VARS_UPDATE: {
    gameState: Pick<GameStateRecord, 'servVars'>;
    gameTimer: Pick<GameTimer, 'timeElapsed'>;
  };
  PLAYER_SERV_VAR_UPDATE: { players: Record<number, { servVars: PlayerVariables }> };
  SYNC_START_TIME: { gameTimer: Partial<GameTimer> };
  SCORE_INFO: { scoreInfo: Pick<ScoreInfo, 'playerId' | 'score'> };
  PLAYER_GAME_ENDED: { playerId: number; playerState: number };
  DESTROY_GAME_OBJECT: { pawnsList: string[] };
  END_GAME_SCREEN_VISIBLE: boolean;
  TRIGGER_TIPS_QUEUE_DISPLAY: boolean;
  GAME_RESULT: Pick<GameTableState, 'gameResult' | 'stopGameAnimationAndSound'>;
  END_GAME: Pick<GameTableState, 'endGame'>;
  UPDATE_DICE_ROLLED: Pick<GameTableState, 'diceRolled'>;
  STOP_GAME_ANIMATION_AND_SOUND: Pick<GameTableState, 'stopGameAnimationAndSound'>;
  SHOW_EMOJI_FTUX: Pick<GameTableState, 'emojiFtux'>;
  HIGHLIGHT_PAWNS: Pick<GameTableState, 'highlightPawns'>;
  PRE_GAME_FTUX: Pick<GameTableState, 'showPreGameFtux'>;
}

declare module '@platform/core/store' {
  interface ActionPayloads extends TablePayloads {
    CLEAR_STORE: undefined;
    GAME_TABLE_UPDATE_MODAL: GameTableModalState;
    GAME_TABLE_CLEAR_MODAL: undefined;
  }
}

export interface GameTableModalState {
  /** A `GAME_TABLE_MODAL` value. */
  name: string;
  /** Data for the dialog, such as the kind of loader. */
  info?: string | object;
}

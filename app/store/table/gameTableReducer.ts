/*
 * Computes each new state of the game table from an action. `gameTableReducer` handles the two
 * clearing actions itself, then looks up the type in `reductions` and returns the same state
 * object for types it doesn't find there. Reductions copy what they change, so an error thrown
 * halfway leaves the old state intact. Pawns and players must be in the state before messages that
 * go through `withPawns` or `withPlayer`, which reject unknown ids. A pawn's cell is kept twice,
 * in the pawn and in `CellToPawnMap`, and a move must update both.
 */
import { HOME_COLOUR } from '@app/protocol/table/vocabulary';
import { afterMoves } from './cellMap';
import type { GameTableState, Pawn, TablePayloads, TablePlayer } from './types';

/**
 * Shared by every reset, so it must never be changed in place. The empty `CellToPawnMap` means
 * that no board state has arrived, and `afterMoves` throws on it; an empty `gameResult` means that
 * there is no result yet.
 */
export const initialGameTable: GameTableState = {
  userInfo: {},
  players: {},
  pawns: {},
  CellToPawnMap: [],
  pawnsList: [],
  homeColor: HOME_COLOUR.NULL,
  playerColors: {},
  playerQuadMap: {},
  quadPlayerMap: {},
  gameState: {},
  gameTimer: {},
  turnInfo: {},
  prevTurnInfo: {},
  processedTurnId: null,
  gameResult: {},
  endGame: {},
  gameConfig: {},
  diceRolled: false,
  stopGameAnimationAndSound: false,
  endGameScreenVisible: false,
  triggerTipsQueue: false,
  emojiFtux: null,
  highlightPawns: null,
  showPreGameFtux: false,
  gameStateNumber: 0,
};

/** Whether the server has sent the result of the game. */
export const hasResult = ({ gameTable }: { gameTable: GameTableState }): boolean =>
  Object.keys(gameTable.gameResult).length > 0;

/**
 * Ties each action type to its own payload, so a reduction written for another payload doesn't
 * compile.
 */
type Reductions = {
  [Type in keyof TablePayloads]: (
    state: GameTableState,
    payload: TablePayloads[Type],
  ) => GameTableState;
};

/**
 * For payloads whose fields are named like those of the state. The merge is shallow: a nested
 * object such as `gameState` is replaced as a whole.
 */
function mergePayload(state: GameTableState, payload: Partial<GameTableState>): GameTableState {
  return { ...state, ...payload };
}

/**
 * Changes one player. Throws if there is no such player, so that no part of the message is applied.
 */
function withPlayer(
  state: GameTableState,
  playerId: number,
  change: (player: TablePlayer) => Partial<TablePlayer>,
): GameTableState {
  const player = state.players[playerId];
  if (!player) {
    throw new Error(`No player ${playerId} at this table`);
  }
  return {
    ...state,
    players: { ...state.players, [playerId]: { ...player, ...change(player) } },
  };
}

/**
 * Changes the pawns named in `changes` and keeps the others. The changes go into a copy, so if a
 * later id is unknown, the error also discards the earlier ones.
 */
function withPawns<Change>(
  state: GameTableState,
  changes: Record<string, Change>,
  change: (pawn: Pawn, change: Change) => Pawn,
): GameTableState {
  const pawns = { ...state.pawns };
  for (const [id, next] of Object.entries(changes)) {
    const pawn = pawns[id];
    if (!pawn) {
      throw new Error(`No pawn ${id} at this table`);
    }
    pawns[id] = change(pawn, next);
  }
  return { ...state, pawns };
}

const reductions: Reductions = {
  GAME_STATE: mergePayload,
  // Any message shifts the turns, so one that repeats the current turn leaves it in both fields.
  TURN_INFO: (state, { turnInfo }) => ({ ...state, prevTurnInfo: state.turnInfo, turnInfo }),
  FORCED_POSITION_UPDATE: (state, { pawns }) => {
    const next = withPawns(state, pawns, (pawn, { positionId, isKilled }) => ({
      ...pawn,
      oldPositionId: pawn.positionId,
      positionId,
      isKilled,
    }));
    // `from` has to come from the old state, as the pawns in `next` already have their new cells.
    // Unknown ids were rejected by `withPawns` above, so the fallback 0 is only for the type
    // checker.
    const moves = Object.entries(pawns).map(([id, { positionId }]) => ({
      id,
      from: state.pawns[id]?.positionId ?? 0,
      to: positionId,
    }));
    // Throws for a target cell outside 1 to 76, and then the new pawn positions are discarded too.
    return { ...next, CellToPawnMap: afterMoves(state.CellToPawnMap, moves) };
  },
  GAME_OBJECT_SERV_VARS_UPDATE: (state, { pawns }) =>
    withPawns(state, pawns, (pawn, { servVars }) => ({
      ...pawn,
      servVars: { ...pawn.servVars, ...servVars },
    })),
  GAME_STATE_SERV_VARS_UPDATE: (state, { gameState, gameTimer: { timeElapsed } }) => {
    const { totalDuration } = state.gameTimer;
    // Server variables are texts, so 'false' would be truthy. Only this message's own variables
    // count, not a value merged earlier; without 'true' here, the last processed turn stays.
    const isProcessed = gameState.servVars.isTurnProcessed === 'true';
    // With a total of 120 and 45 elapsed, 75 are left. If either number is missing or 0, the
    // previous `timeLeftToEnd` stays.
    const timeLeft =
      totalDuration && timeElapsed ? { timeLeftToEnd: totalDuration - timeElapsed } : {};
    return {
      ...state,
      gameState: {
        ...state.gameState,
        servVars: { ...state.gameState.servVars, ...gameState.servVars },
      },
      processedTurnId: isProcessed ? (state.turnInfo.turnId ?? null) : state.processedTurnId,
      gameTimer: { ...state.gameTimer, timeElapsed, ...timeLeft },
    };
  },
  // Each step works on the result of the one before, so several players can change in one message.
  // The new variables replace the old ones completely, unlike those of pawns.
  PLAYER_SERV_VAR_UPDATE: (state, { players }) =>
    Object.entries(players).reduce(
      (next, [id, { servVars }]) => withPlayer(next, Number(id), () => ({ servVars })),
      state,
    ),
  SYNC_START_TIME: (state, { gameTimer }) => ({
    ...state,
    gameTimer: { ...state.gameTimer, ...gameTimer },
  }),
  // The message holds a change, not a total: 3 with -5 gives 0, and a player without a score who
  // gets 4 has 4.
  SCORE_INFO: (state, { scoreInfo }) =>
    withPlayer(state, scoreInfo.playerId, ({ score = 0 }) => ({
      score: Math.max(0, score + scoreInfo.score),
    })),
  // Doesn't use `withPlayer`, so an id that isn't in `players` gets an entry with just this state
  // instead of an error.
  PLAYER_GAME_ENDED: (state, { playerId, playerState }) => ({
    ...state,
    players: { ...state.players, [playerId]: { ...state.players[playerId], playerState } },
  }),
  // Only the list of ids gets shorter; `pawns` and `CellToPawnMap` keep their entries.
  DESTROY_GAME_OBJECT: (state, { pawnsList }) => ({
    ...state,
    pawnsList: state.pawnsList.filter((id) => !pawnsList.includes(id)),
  }),
  END_GAME_SCREEN_VISIBLE: (state, endGameScreenVisible) => ({ ...state, endGameScreenVisible }),
  TRIGGER_TIPS_QUEUE_DISPLAY: (state, triggerTipsQueue) => ({ ...state, triggerTipsQueue }),
  GAME_RESULT: mergePayload,
  END_GAME: mergePayload,
  UPDATE_DICE_ROLLED: mergePayload,
  STOP_GAME_ANIMATION_AND_SOUND: mergePayload,
  SHOW_EMOJI_FTUX: mergePayload,
  HIGHLIGHT_PAWNS: mergePayload,
  PRE_GAME_FTUX: mergePayload,
};

interface TableAction {
  type: string;
  payload?: unknown;
}

/** Whether only the `gameTable` reducer handles this action. */
export function isTableAction(type: string): type is keyof TablePayloads {
  // `hasOwn` ignores inherited names, so a type such as 'toString' isn't taken for a table action.
  return Object.hasOwn(reductions, type);
}

export function gameTableReducer(
  state: GameTableState = initialGameTable,
  { type, payload }: TableAction,
): GameTableState {
  if (type === 'CLEAR_STORE' || type === 'CLEAR_APP') {
    return initialGameTable;
  }
  if (!isTableAction(type)) {
    return state;
  }
  // TypeScript can't link the looked-up function to its payload, hence the cast. The payload isn't
  // checked at run time.
  const reduce = reductions[type] as (state: GameTableState, payload: unknown) => GameTableState;
  return reduce(state, payload);
}

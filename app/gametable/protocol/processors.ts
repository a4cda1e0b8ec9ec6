/** Converts messages of the table server to the format of the `gameTable` state. */

import { Logger } from '@app/connection/battleLog';
import type {
  ForcedPositionUpdate,
  GameObjectServVarUpdate,
  GameResult,
  GameState,
  GameTip,
  SyncStartGame,
  Vector,
} from '@app/protocol/table/tableSchema';
import { GAME_MODE, HOME_COLOUR, type HomeColour } from '@app/protocol/table/vocabulary';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import type {
  GameConfig,
  GameStateRecord,
  GameTimer,
  Pawn,
  PawnVariables,
  PlayerVariables,
  TablePayloads,
  TablePlayer,
  TableResult,
} from '@app/store/table/types';
import { crashReports } from '@device/services/crashReports';
import { monotonicNow } from '@device/tools/monotonic';
import { readJson } from '@device/tools/readJson';
import { getNormalizeId } from './cells';

type PawnMoves = TablePayloads['FORCED_POSITION_UPDATE']['pawns'];
type PawnChanges = TablePayloads['GAME_OBJECT_SERV_VARS_UPDATE']['pawns'];

/** Replaces the server's configuration of the game if it can't be read. */
const DEFAULT_CONFIG: Partial<GameConfig> = {
  ftuxFlag: false,
  isForFeitPeanalizeFlag: false,
  showEndGameScreenGratification: false,
  maxMovesPerPlayer: 0,
  gameMode: GAME_MODE.TIME_BASED,
  pointsDeductedOnForfeit: 0,
  gameEndGratificationDelay: { DEFAULT: 1000 },
  pointsAddedOnWin: 0,
  timerEndWarning: 4,
  fpvCheck: false,
};

/** By the first letter of the server's colour names, as in "greenPiece". */
const colorMap: Record<string, HomeColour | undefined> = {
  g: HOME_COLOUR.GREEN,
  y: HOME_COLOUR.YELLOW,
  b: HOME_COLOUR.BLUE,
  r: HOME_COLOUR.RED,
};

/** Marks the queued move of a killed pawn once the killing pawn has arrived. See handlers.ts. */
export const PROCESS_KILL = 'ProcessKill';

/** Returns the timer fields of a message, by message name. */
export const gameTimerProcessor = {
  GameState(message: GameState): Partial<GameTimer> {
    const { timeLeftToEnd, totalDuration, timeElapsed, gameState } = message;
    const timer = { timeLeftToEnd, totalDuration, timeElapsed };
    return gameState ? { ...timer, startTime: monotonicNow() - timeElapsed, startDelay: 0 } : timer;
  },
  SyncStartGame({ startDelay }: SyncStartGame): Partial<GameTimer> {
    // Minus is intended, although the game starts only after the delay: the server expects that the
    // elapsed time of later actions includes it.
    return { startTime: monotonicNow() - startDelay, startDelay };
  },
};

/** Each value is JSON text. If one of them can't be read, the defaults replace all of them. */
export function gameConfigProcessor({ gameConfig }: GameState): Partial<GameConfig> {
  try {
    return Object.fromEntries(
      Object.entries(gameConfig).map(([key, value]) => [key, readJson(value)]),
    );
  } catch {
    return DEFAULT_CONFIG;
  }
}

export function gameResultProcessor(result: GameResult | null): Partial<TableResult> {
  if (!result) {
    return {};
  }
  return {
    ...result,
    endGameInfo: Object.fromEntries(result.endGameInfo.map((entry) => [entry.playerId, entry])),
  };
}

export function getPlayersFromGameState({ playerInfo }: GameState) {
  const playersObject: Record<number, TablePlayer> = {};
  const playerColorObject: Record<number, HomeColour> = {};
  const colorPlayerObject: Record<number, number> = {};
  for (const player of playerInfo?.players ?? []) {
    const { color }: PlayerVariables = player.servVars;
    const colour = colorMap[color?.[0] ?? ''];
    if (!colour) {
      throw new Error(`Player ${player.playerId} has an unknown colour: ${color}`);
    }
    playersObject[player.playerId] = { ...player, score: player.score ?? 0 };
    playerColorObject[player.playerId] = colour;
    colorPlayerObject[colour] = player.playerId;
  }
  return { playersObject, playerColorObject, colorPlayerObject };
}

export function gameStateProcessor({ gameState, servVars }: GameState): GameStateRecord {
  return {
    gameState,
    servVars: { isTurnProcessed: 'false', isPawnMovementPossible: 'true', ...servVars },
  };
}

function cellOf(pathIndex: string | undefined, position: Vector | null | undefined): number {
  const cell =
    Number(pathIndex) || getNormalizeId(position?.x ?? Number.NaN, position?.y ?? Number.NaN) || 0;
  if (!cell) {
    crashReports.captureMessage(
      `FORCED POSITION UPDATE POSITION ID UNDEFINED :: ${JSON.stringify(position)}
        -- BATTLE ID :: ${gameTableVariables.BattleId}
        `,
    );
  }
  return cell;
}

/** Returns the pawn fields of a message, by message name. */
export const pawnsProcessor = {
  GameState({ gameObject }: GameState): Record<string, Pawn> {
    return Object.fromEntries(
      gameObject.map(({ id, owner, timeElapsed, objectTransform, servVars }) => {
        const variables: PawnVariables = { canSelect: 'false', ...servVars };
        const positionId = cellOf(variables.pathIndex, objectTransform?.position);
        return [
          id,
          { owner, oldPositionId: positionId, positionId, timeElapsed, servVars: variables },
        ];
      }),
    );
  },
  ForcedPositionUpdate({ gameObjects }: ForcedPositionUpdate): PawnMoves {
    return Object.fromEntries(
      gameObjects.map(({ id, owner, props, position, message }) => {
        const positionId = cellOf(props.pathIndex, position);
        const isKilled = message === PROCESS_KILL;
        Logger.write('FORCED_POSITION_UPDATE', id, positionId, isKilled ? 'KILLED' : '');
        return [id, { owner, positionId, isKilled }];
      }),
    );
  },
  /** A pawn whose update doesn't name `canSelect` can't be picked. */
  GameObjectServVarUpdate({ gameObjects }: GameObjectServVarUpdate): PawnChanges {
    return Object.fromEntries(
      gameObjects.map(({ id, servVars }) => [
        id,
        { servVars: { canSelect: 'false', ...servVars } },
      ]),
    );
  },
};

export interface Tip {
  message: string;
  styleSelf: boolean;
  duration: number;
  isImmediate: boolean;
}

export function tipsProcessor({ message, style, duration, isImmediate }: GameTip): Tip {
  return { message, styleSelf: style === 'self', duration, isImmediate };
}

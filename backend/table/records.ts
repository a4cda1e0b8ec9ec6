import { GAME_STATES_ENUM } from '@app/protocol/table/messageTypes';
import type * as schema from '@app/protocol/table/tableSchema';
import { GAME_MODE, PLAYER_STATE } from '@app/protocol/table/vocabulary';
import type { Draft } from '@device/network/protobuf';
import { type Ending, LEAGUE_POINTS, leavingPoints } from './ending';
import type { Match } from './match';
import { cellOf, type Pawn, type Player, pawnsOn, playersInGame } from './rules';
import { TIMES } from './times';
import type { Turn } from './turns';
import type { Battle, Phase } from './types';

/**
 * Parts of protocol messages. Fields that are not set are not sent, and the app reads them as 0,
 * "", false or an empty list.
 */
type BattlePlayer = Draft<schema.BattlePlayer>;
type ForfeitTimer = Draft<schema.ForfeitTimer>;
type GameObject = Draft<schema.GameObject>;
type GameState = Draft<schema.GameState>;
type TurnInfo = Draft<schema.TurnInfo>;
type Variables = Record<string, string>;

/**
 * Returns the variables of the whole game, without those of players and pawns. They are always sent
 * together.
 */
export function gameVariables(match: Match, now: number): Variables {
  const { battle, turn, turns, gameClock, seats } = match;
  const hasBegun = match.phase !== 'waiting' && match.phase !== 'starting';
  const clock: Variables =
    battle.mode === 'time'
      ? {
          gameDuration: String(battle.duration ?? 0),
          // Left out before the game begins, because the app's clock starts as soon as it has this
          // time.
          ...(hasBegun && { gameTimerEndTs: String(now + gameClock.left) }),
        }
      : {};
  return {
    ...clock,
    ...turnVariables(turn),
    maxMissMoves: '3',
    playerSeating: seats.map(({ userId }) => userId).join(','),
    playersListFinalTurn: turns.finalTurns.map(({ userId }) => userId).join(','),
    prizeDist: JSON.stringify({
      prizeDetails: battle.prizes.map((prizeAwarded, index) => ({
        winPosition: String(index + 1),
        prizeAwarded,
      })),
    }),
  };
}

function turnVariables(turn?: Turn): Variables {
  return {
    isDiceRevealed: String(Boolean(turn?.roll)),
    isTurnProcessed: String(turn?.step === 'watch'),
    isPawnMovementPossible: String(turn?.step !== 'pick' || turn.movable.length > 0),
    isGamePaused: String(turn?.extraTimeSince !== undefined),
    totalExtraTime: String(TIMES.extra),
    extraTimeStartTime: String(turn?.extraTimeSince ?? -1),
  };
}

export function playerState({ out }: Player): number {
  const { PLAYER_READY, GAME_ENDED, FORFEIT } = PLAYER_STATE;
  return out === 'left' ? FORFEIT : out ? GAME_ENDED : PLAYER_READY;
}

/**
 * Returns all variables of a player. None may be missing, because the app replaces the whole set.
 */
export function playerVariables({ colour, missedTurns, lastRoll, turnsPlayed }: Player): Variables {
  return {
    color: `${colour}Piece`,
    missMoves: String(missedTurns),
    dieRoll: String(lastRoll),
    turnCount: String(turnsPlayed),
  };
}

export function pawnVariables(match: Match, player: Player, pawn: Pawn): Variables {
  const cell = cellOf(player, pawn);
  const opponents = match.players.filter((other) => other !== player);
  return {
    pathIndex: String(cell),
    canSelect: String(match.turn?.movable.includes(pawn) ?? false),
    shareSelf: String(pawnsOn(player, cell).length),
    shareOpp: String(opponents.reduce((sum, other) => sum + pawnsOn(other, cell).length, 0)),
    score: String(pawn.steps),
  };
}

export function turnInfo(match: Match, now: number): TurnInfo | undefined {
  const { turn } = match;
  if (!turn) {
    return undefined;
  }
  return {
    playerId: turn.player.userId,
    turnId: turn.id,
    turnTime: Math.max(0, turn.endsAt - now),
    totalTurnTime: TIMES.turn,
    extraTime: match.turns.extraTimeOf(turn.player),
    serverTS: now,
  };
}

/**
 * Texts that the app shows one after the other during the countdown. For new players they fit the
 * introduction, which highlights one part of the table after the other.
 */
function firstTips({ mode }: Battle, isNew: boolean) {
  const color = { text: 'You play {{color}}', duration: 2000 };
  if (!isNew) {
    return [color];
  }
  return [mode === 'time' ? color : { duration: 3000 }, { text: 'Your pawns start here' }];
}

/**
 * Returns the settings of the game as JSON texts. If one can't be parsed, the app ignores all of
 * them.
 */
function gameConfig({ battle }: Match, userId: number, isNew: boolean): Variables {
  const { league } = battle;
  const settings = {
    gameMode: battle.mode === 'time' ? GAME_MODE.TIME_BASED : GAME_MODE.TURN_BASED,
    maxMovesPerPlayer: battle.turns ?? 0,
    timerEndWarning: 4,
    ftuxFlag: isNew,
    initGameTipsInfo: firstTips(battle, isNew),
    isForFeitPeanalizeFlag: Boolean(league?.losingGames.includes(userId)),
    pointsDeductedOnForfeit: league ? leavingPoints(league, userId) : 0,
    pointsAddedOnWin: league ? LEAGUE_POINTS.win : 0,
    fpvCheck: Boolean(battle.isForMoney && !battle.endsPlainly),
    showEndGameScreenGratification: !battle.endsPlainly,
    // Duration of the celebration in milliseconds, by result. In a league game, the points that are
    // added or taken need 3100 ms of it to reach the player's card.
    gameEndGratificationDelay: { WIN: 4500, TIE: 4500, DEFAULT: 3500 },
  };
  return Object.fromEntries(
    Object.entries(settings).map(([key, value]) => [key, JSON.stringify(value)]),
  );
}

const STATES: Record<Phase, number> = {
  waiting: GAME_STATES_ENUM.INIT,
  starting: GAME_STATES_ENUM.INIT,
  running: GAME_STATES_ENUM.RUNNING,
  offer: GAME_STATES_ENUM.RUNNING,
  over: GAME_STATES_ENUM.FINISHED,
};

function battlePlayer(match: Match, player: Player): BattlePlayer {
  const seat = match.seats.find(({ userId }) => userId === player.userId);
  return {
    playerId: player.userId,
    name: seat?.name ?? '',
    picture: seat?.avatar ?? '',
    score: player.score,
    servVars: playerVariables(player),
    playerState: playerState(player),
  };
}

function gameObjects(match: Match, player: Player): GameObject[] {
  return player.pawns.map((pawn) => ({
    id: pawn.id,
    owner: player.userId,
    type: `${player.colour}Piece`,
    servVars: pawnVariables(match, player, pawn),
  }));
}

/** Returns the complete state of the table, as sent to one of its players. */
export function gameState(match: Match, userId: number, now: number, end?: Ending): GameState {
  const { players, gameClock } = match;
  const isNew = match.seats.some((seat) => seat.userId === userId && seat.isNew);
  return {
    gameState: STATES[match.phase],
    playerInfo: {
      playerId: userId,
      players: players.map((player) => battlePlayer(match, player)),
    },
    gameObject: playersInGame(players).flatMap((player) => gameObjects(match, player)),
    turnInfo: turnInfo(match, now),
    servVars: gameVariables(match, now),
    gameConfig: gameConfig(match, userId, isNew),
    timeElapsed: gameClock.elapsed,
    timeLeftToEnd: gameClock.left,
    totalDuration: gameClock.duration,
    gameResult: end?.result,
    endGameInfo: end?.reason ?? '',
    forfeitTimer: match.phase === 'offer' ? forfeitTimer(match) : undefined,
  };
}

export function forfeitTimer(match: Match): ForfeitTimer {
  const [stayer] = playersInGame(match.players);
  const { league } = match.battle;
  const scoreAfterWin = (stayer?.score ?? 0) + LEAGUE_POINTS.win;
  return {
    playerId: stayer?.userId ?? 0,
    timer: Math.ceil(match.stepTimer.left / 1000),
    forfeitActions: [
      { message: 'Keep this score', actionId: 1, highlight: true, showTimerAnimation: true },
      {
        message: 'Cancel and search again',
        actionId: 2,
        highlight: false,
        showTimerAnimation: false,
      },
    ],
    isInWinningZone: league?.isWinning(scoreAfterWin),
  };
}

import { SERVER_ACTION_TYPE } from '@app/protocol/table/vocabulary';
import { withAbsoluteUrls } from '../absoluteUrls';
import { Connections } from './connections';
import { type Ending, endingOf } from './ending';
import type { ServerMessage } from './frames';
import type { Clock } from './gameClock';
import type { Listener } from './listener';
import { Match } from './match';
import * as records from './records';
import { cellOf, type Move, type Pawn, type Player, playersInGame } from './rules';
import type { Battle, OnResult, Seat, Standing } from './types';

const FIRST_TIP = {
  message: 'Rolling a 6 will give you an extra chance',
  style: 'self',
  duration: 5000,
  isImmediate: false,
};

/** Sends everything that happens in a match to its players, as messages of the table protocol. */
export class MatchBroadcaster implements Listener {
  readonly match: Match;
  readonly connections = new Connections();
  /** Called after each move, once the players have been notified. */
  onMove: (mover: Player, move: Move) => void = () => {};
  /**
   * Players who got the state of the table before the game had started, but have not got the
   * countdown yet.
   */
  private readonly waiting = new Set<number>();
  private end: Ending | undefined;
  /** Results of players who are out of the game while the others play on, by user id. */
  private readonly earlyEnds = new Map<number, Ending>();

  constructor(
    battle: Battle,
    seats: Seat[],
    private readonly clock: Clock,
    private readonly onResult: OnResult,
  ) {
    this.match = new Match(battle, seats, clock, this);
  }

  /** Sends a player the complete state of the table. */
  sendState(userId: number): void {
    const { match } = this;
    if (match.phase === 'waiting' || match.phase === 'starting') {
      this.waiting.add(userId);
    } else {
      this.waiting.delete(userId);
    }
    const end = this.end ?? this.earlyEnds.get(userId);
    const state = records.gameState(match, userId, this.clock.now(), end);
    const body = withAbsoluteUrls(state, this.connections.hostOf(userId));
    this.sendTo(userId, { name: 'GameState', body });
  }

  /**
   * Called when a player's app has loaded the table late. Sends the countdown, or the state of the
   * running game.
   */
  catchUp(userId: number): void {
    const { match, waiting } = this;
    if (!waiting.has(userId)) {
      return;
    }
    if (match.phase === 'starting') {
      waiting.delete(userId);
      this.sendTo(userId, this.countdown(match.startsAt - this.clock.now()));
    } else {
      this.sendState(userId);
    }
  }

  sendTo(userId: number, message: ServerMessage): void {
    this.connections.sendToPlayer(userId, message);
  }

  starting(startDelay: number): void {
    this.waiting.clear();
    this.sendAll(this.countdown(startDelay));
  }

  variables(): void {
    const now = this.clock.now();
    this.sendAll({
      name: 'GameStateServVarUpdate',
      body: {
        servVars: records.gameVariables(this.match, now),
        timeElapsed: this.match.gameClock.elapsed,
      },
    });
  }

  turn(): void {
    const body = records.turnInfo(this.match, this.clock.now());
    if (body) {
      this.sendAll({ name: 'TurnInfo', body });
    }
    if (body?.turnId === 1) {
      this.sendAll({ name: 'GameTip', body: FIRST_TIP });
    }
  }

  rolled(): void {
    const player = this.match.turn?.player;
    if (player) {
      this.player(player);
      this.pawns();
    }
    // Sent last, because on this message the app shows the die's face and the movable pawns that it
    // knows by then.
    this.variables();
  }

  moved(pawn: Pawn, move: Move): void {
    const { turn } = this.match;
    if (!turn) {
      return;
    }
    const { player, roll } = turn;
    this.sendMove(player, pawn);
    for (const { victim, pawn: killed } of move.killed) {
      this.sendMove(victim, killed, 'isKilled');
    }
    this.pawns();
    this.sendScore(player, roll + move.extra, roll, move.extra);
    for (const { victim, lost } of move.killed) {
      this.sendScore(victim, -lost, -lost);
    }
    this.variables();
    this.onMove(player, move);
  }

  extraTurn(): void {
    const playerId = this.match.turn?.player.userId ?? 0;
    this.sendAll({
      name: 'ServerAction',
      body: { eventName: SERVER_ACTION_TYPE.EXTRA_MOVE, playerId, eventSpecificData: '' },
    });
  }

  player(player: Player): void {
    const servVars = records.playerVariables(player);
    this.sendAll({ name: 'PlayerServVarUpdate', body: { playerId: player.userId, servVars } });
  }

  /** Sends the data of all pawns, because a move also changes how many pawns share a cell. */
  pawns(): void {
    const gameObjects = playersInGame(this.match.players).flatMap((player) =>
      player.pawns.map((pawn) => ({
        id: pawn.id,
        servVars: records.pawnVariables(this.match, player, pawn),
      })),
    );
    this.sendAll({ name: 'GameObjectServVarUpdate', body: { gameObjects } });
  }

  left(player: Player): void {
    const { userId, pawns } = player;
    this.sendAll({
      name: 'PlayerGameEnded',
      body: { playerId: userId, state: records.playerState(player) },
    });
    this.sendAll({
      name: 'DestroyGameObject',
      body: { gameObjectIds: pawns.map(({ id }) => id), isImmediate: true },
    });
    this.pawns();
  }

  eliminated({ userId, out = 'left', score }: Player): void {
    const rank = playersInGame(this.match.players).length + 1;
    const standing: Standing = { userId, outcome: out, rank, score, prize: 0 };
    const end = endingOf(this.match.battle, 'Out of the game', [standing]);
    this.earlyEnds.set(userId, end);
    this.sendTo(userId, { name: 'EndGame', body: { endGameInfo: end.reason } });
    this.sendTo(userId, { name: 'GameResult', body: end.result });
  }

  offer(player: Player): void {
    this.sendTo(player.userId, { name: 'ForfeitTimer', body: records.forfeitTimer(this.match) });
  }

  over(reason: string, standings: Standing[]): void {
    this.end = endingOf(this.match.battle, reason, standings);
    this.earlyEnds.clear();
    this.sendAll({ name: 'EndGame', body: { endGameInfo: this.end.reason } });
    this.sendAll({ name: 'GameResult', body: this.end.result });
    this.onResult(standings);
  }

  private countdown(startDelay: number): ServerMessage {
    return { name: 'SyncStartGame', body: { startTime: this.match.startsAt, startDelay } };
  }

  private sendMove(player: Player, pawn: Pawn, message = ''): void {
    const props = { pathIndex: String(cellOf(player, pawn)) };
    const gameObjects = [{ id: pawn.id, owner: player.userId, props, message }];
    this.sendAll({ name: 'ForcedPositionUpdate', body: { gameObjects } });
  }

  /**
   * Sends how many points a player has won or lost. The app shows `scoreMessage` beside the
   * player's card: the points of the roll, and the extra ones for a captured pawn or a pawn at
   * home.
   */
  private sendScore({ userId }: Player, score: number, dieRoll: number, extra = 0): void {
    const scoreMessage = JSON.stringify({ dieRoll, extra });
    this.sendAll({ name: 'scoreInfo', body: { playerId: userId, score, scoreMessage } });
  }

  private sendAll(message: ServerMessage): void {
    this.connections.sendToPlayers(message, (userId) => !this.earlyEnds.has(userId));
  }
}

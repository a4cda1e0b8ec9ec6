import { CLIENT_ACTION_TYPE, UNIQUE_ACTION_ID } from '@app/gametable/protocol/messageTypes';
import type { ChatSend, InvokeAction } from '@app/gametable/protocol/tableSchema';
import { PLAYER_STATE, SERVER_ACTION_TYPE } from '@app/gametable/protocol/vocabulary';
import { readFrame, type ServerMessage, writeFrame } from './frames';
import type { Clock } from './gameClock';
import { Match } from './match';
import * as records from './records';
import { cellOf, type Move, type Pawn, type Player, playing } from './rules';
import type { Listener } from './turn';
import type { Battle, OnResult, Seat, Standing } from './types';

/** A player's way to the table; the newest one counts. */
export interface Connection {
  send(frame: Uint8Array): void;
  /** Another connection has taken the seat. */
  replaced(): void;
}

const FIRST_TIP = {
  message: 'Rolling a 6 will give you an extra chance',
  style: 'self',
  duration: 5000,
  isImmediate: false,
};

const CHAT = { longest: 300, pause: 300 };

/**
 * A match and its players' connections: tells each of them, message by message, what happens, and
 * takes from each only what the match allows. Whatever else arrives changes nothing.
 */
export class Table implements Listener {
  readonly match: Match;
  private readonly connections = new Map<number, Connection>();
  /** Players who wait for the countdown since the state they got was from before it. */
  private readonly waiting = new Set<number>();
  private readonly lastChat = new Map<number, number>();
  private end: records.Ending | undefined;
  /** Players for whom the game is over while the others play on. */
  private readonly dismissed = new Map<number, records.Ending>();

  constructor(
    battle: Battle,
    seats: Seat[],
    private readonly clock: Clock,
    private readonly onResult: OnResult,
  ) {
    this.match = new Match(battle, seats, clock, this);
  }

  connect(userId: number, connection: Connection): void {
    this.connections.get(userId)?.replaced();
    this.connections.set(userId, connection);
    this.sendState(userId);
  }

  disconnect(userId: number, connection: Connection): void {
    if (this.connections.get(userId) === connection) {
      this.connections.delete(userId);
    }
  }

  receive(userId: number, connection: Connection, frame: Uint8Array): void {
    const message = readFrame(frame);
    if (!message || this.connections.get(userId) !== connection) {
      return;
    }
    switch (message.name) {
      case 'PingRequest':
        this.answerPing(userId, message.body.currentEpochTime);
        break;
      case 'ClientReady':
        this.welcome(userId);
        break;
      case 'InvokeAction':
        this.act(userId, message.body);
        break;
      case 'ForfeitGame':
        this.match.leave(userId);
        break;
      case 'ChatSend':
        this.passOn(userId, message.body);
        break;
      case 'ForfeitTimerAction':
        this.match.answerOffer(userId, message.body.actionId);
        break;
    }
  }

  starting(startDelay: number): void {
    this.waiting.clear();
    this.sendAll({
      name: 'SyncStartGame',
      body: { startTime: this.match.startsAt, startDelay },
    });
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
    // Last: the apps show the face and the choice as they stand when this arrives.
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

  /** How many stand together has changed for others too, so all pawns are told. */
  pawns(): void {
    const gameObjects = playing(this.match.players).flatMap((player) =>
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
      body: { playerId: userId, state: PLAYER_STATE.FORFEIT },
    });
    this.sendAll({
      name: 'DestroyGameObject',
      body: { gameObjectIds: pawns.map(({ id }) => id), isImmediate: true },
    });
    this.pawns();
    const others = playing(this.match.players).length;
    if (others > 1) {
      this.dismiss(player, others + 1);
    }
  }

  /** The game goes on without this player, whose place is settled. */
  private dismiss({ userId, out = 'left', score }: Player, rank: number): void {
    const standing: Standing = { userId, outcome: out, rank, score, prize: 0 };
    const end = records.ending(this.match.battle, 'Out of the game', [standing]);
    this.dismissed.set(userId, end);
    this.sendTo(userId, { name: 'EndGame', body: { endGameInfo: end.reason } });
    this.sendTo(userId, { name: 'GameResult', body: end.result });
  }

  offer(player: Player): void {
    this.sendTo(player.userId, { name: 'ForfeitTimer', body: records.forfeitTimer(this.match) });
  }

  over(reason: string, standings: Standing[]): void {
    this.end = records.ending(this.match.battle, reason, standings);
    this.dismissed.clear();
    this.sendAll({ name: 'EndGame', body: { endGameInfo: this.end.reason } });
    this.sendAll({ name: 'GameResult', body: this.end.result });
    this.onResult(standings, this.match.battle);
  }

  private answerPing(userId: number, requestMessageEpochTime: number): void {
    this.sendTo(userId, {
      name: 'PingResponse',
      body: { requestMessageEpochTime, serverEpochTime: this.clock.now() },
    });
  }

  /** This player's table stands. */
  private welcome(userId: number): void {
    const { match, waiting } = this;
    const isLate = match.phase !== 'waiting' && waiting.has(userId);
    match.join(userId);
    if (isLate && match.phase === 'starting') {
      waiting.delete(userId);
      const startDelay = match.startsAt - this.clock.now();
      this.sendTo(userId, {
        name: 'SyncStartGame',
        body: { startTime: match.startsAt, startDelay },
      });
    } else if (isLate) {
      this.sendState(userId);
    }
  }

  private act(userId: number, action: InvokeAction): void {
    const { actionName, uniqueActionId, actionSpecificData, turnId } = action;
    if (
      actionName === CLIENT_ACTION_TYPE.DICE_ROLLED &&
      uniqueActionId === UNIQUE_ACTION_ID.DICE_ROLLED
    ) {
      this.match.roll(userId, turnId);
    } else if (
      actionName === CLIENT_ACTION_TYPE.PAWN_SELECTED &&
      uniqueActionId === UNIQUE_ACTION_ID.PAWN_SELECTED
    ) {
      this.match.pick(userId, turnId, actionSpecificData);
    }
  }

  /** An emoji for the others; its sender has played it already. */
  private passOn(userId: number, { type, msg }: ChatSend): void {
    const now = this.clock.now();
    const isTooSoon = now - (this.lastChat.get(userId) ?? 0) < CHAT.pause;
    if (isTooSoon || msg.length > CHAT.longest || !isOwnEmoji(msg, userId)) {
      return;
    }
    this.lastChat.set(userId, now);
    for (const { userId: other } of playing(this.match.players)) {
      if (other !== userId) {
        this.sendTo(other, { name: 'ChatReceive', body: { type, msg, fromPlayerId: userId } });
      }
    }
  }

  private sendMove(player: Player, pawn: Pawn, message = ''): void {
    const props = { pathIndex: String(cellOf(player, pawn)) };
    const gameObjects = [{ id: pawn.id, owner: player.userId, props, message }];
    this.sendAll({ name: 'ForcedPositionUpdate', body: { gameObjects } });
  }

  /** The message shows beside the player's card: points of the roll, and extra ones. */
  private sendScore({ userId }: Player, score: number, dieRoll: number, extra = 0): void {
    const scoreMessage = JSON.stringify({ dieRoll, extra });
    this.sendAll({ name: 'scoreInfo', body: { playerId: userId, score, scoreMessage } });
  }

  private sendState(userId: number): void {
    const { match } = this;
    if (match.phase === 'waiting' || match.phase === 'starting') {
      this.waiting.add(userId);
    } else {
      this.waiting.delete(userId);
    }
    const end = this.end ?? this.dismissed.get(userId);
    const body = records.gameState(match, userId, this.clock.now(), end);
    this.sendTo(userId, { name: 'GameState', body });
  }

  private sendAll(message: ServerMessage): void {
    const frame = writeFrame(message);
    for (const [userId, connection] of this.connections) {
      if (!this.dismissed.has(userId)) {
        connection.send(frame);
      }
    }
  }

  private sendTo(userId: number, message: ServerMessage): void {
    this.connections.get(userId)?.send(writeFrame(message));
  }
}

function isOwnEmoji(msg: string, userId: number): boolean {
  try {
    const event = JSON.parse(msg);
    return event?.fromPlayerId === userId && typeof event.emoji?.id === 'string';
  } catch {
    return false;
  }
}

/**
 * The table server. It runs the games that matchmaking opens, and enforces the rules.
 *
 * - Each player gets a secret URL, which opens only this player's seat. A connection with another
 *   URL is closed with code 1008.
 * - After connecting, the player receives the complete state, and sends ClientReady once the app
 *   has loaded.
 * - When all players are ready, a countdown starts the game. After 20 s it starts without the
 *   missing ones, or is cancelled.
 * - Players roll and pick pawns with InvokeAction. Every change is sent to all players.
 * - EndGame and GameResult end the game. For an hour, players who reconnect still get the result.
 *
 * `Match` has the phases of a game, `Turns` the turns, rules.ts the moves, and `MatchBroadcaster`
 * sends the messages.
 */

import { randomBytes } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { WebSocket } from 'ws';
import * as clock from '../clock';
import { adjust, onControl } from '../control';
import type { Connection } from './connections';
import type { Match } from './match';
import { Table } from './table';
import { TIMES } from './times';
import type { Battle, OnResult, Seat } from './types';

export type { Battle, OnResult, Seat, Standing } from './types';

export interface OpenTable {
  /**
   * Returns the URL of the player's seat. `host` is the one by which the player's app reached the
   * lobby.
   */
  urlOf(userId: number, host: string): string;
  match: Match;
  /**
   * Returns whether a player whose game is over has seen the result, or is connected and sees it
   * now. Also true once the table has been deleted, because nobody can see the result any more.
   */
  hasSeenResult(userId: number): boolean;
}

/** Players who reconnect within this time after the end still get the result. */
const RESULT_LIFETIME_MS = 60 * 60_000;

onControl(
  'tableTimes',
  `{join, countdown, longCountdown, turn, extra, ...}: changes the durations at all tables, in milliseconds, such as
the time for a turn. Returns all of them, with their names.`,
  (changes) => adjust(TIMES, changes),
);

interface Entry {
  table: Table;
  /** Secret part of each player's URL, by user id. It opens only this player's seat. */
  seatKeys: Map<number, string>;
  endedAt?: number;
  /**
   * Players whose apps have closed the connection for good. If their game is over, they have seen
   * the result.
   */
  readonly resultSeenBy: Set<number>;
}

const tables = new Map<string, Entry>();

function forgetOldTables(): void {
  for (const [battleId, { endedAt }] of tables) {
    if (endedAt !== undefined && clock.now() - endedAt > RESULT_LIFETIME_MS) {
      tables.delete(battleId);
    }
  }
}

/** Opens a table for two or four players. Calls `onResult` exactly once. */
export function openTable(battle: Battle, seats: Seat[], onResult: OnResult): OpenTable {
  forgetOldTables();
  const { battleId } = battle;
  const table = new Table(battle, seats, clock, (standings) => {
    entry.endedAt = clock.now();
    onResult(standings);
  });
  const seatKeys = new Map(seats.map(({ userId }) => [userId, randomBytes(12).toString('hex')]));
  const entry: Entry = { table, seatKeys, resultSeenBy: new Set() };
  tables.set(battleId, entry);
  return {
    match: table.match,
    // The app finds the battle id after "__g_key_".
    urlOf: (userId, host) =>
      `ws://${host}/table?t=1__g_key_${battleId}_${seatKeys.get(userId)}&playerId=${userId}`,
    hasSeenResult: (userId) =>
      entry.resultSeenBy.has(userId) || table.isInTouch(userId) || tables.get(battleId) !== entry,
  };
}

export interface SeatConnection {
  receive(frame: Uint8Array): void;
  /**
   * Called when the connection has closed. `isForGood` is true if the app doesn't reconnect,
   * because the player has seen the result or left the table.
   */
  closed(isForGood?: boolean): void;
}

/** Connects a player to the seat that the URL opens. Returns undefined if the URL opens none. */
export function takeSeat(url: string, connection: Connection): SeatConnection | undefined {
  const query = new URL(url, 'ws://localhost').searchParams;
  const [, battleId = '', seatKey] = /^1__g_key_([^_]+)_(.+)$/.exec(query.get('t') ?? '') ?? [];
  const userId = Number(query.get('playerId'));
  const entry = tables.get(battleId);
  if (!entry || !seatKey || entry.seatKeys.get(userId) !== seatKey) {
    return undefined;
  }
  const { table, resultSeenBy } = entry;
  table.connect(userId, connection);
  return {
    receive: (frame) => table.receive(userId, connection, frame),
    closed(isForGood = false) {
      table.disconnect(userId, connection);
      if (table.isInTouch(userId)) {
        return;
      }
      if (isForGood) {
        resultSeenBy.add(userId);
      } else {
        resultSeenBy.delete(userId);
      }
    },
  };
}

const POLICY_VIOLATION = 1008;
/**
 * Close code for "don't reconnect". In the app it is 1030, but WebSocket libraries refuse that
 * code, so 4030 is sent instead.
 */
const FINAL_CLOSE = 4030;

export function tableSocket(socket: WebSocket, request: IncomingMessage): void {
  const player = takeSeat(request.url ?? '', {
    host: request.headers.host,
    send: (frame) => socket.send(frame),
    replaced: () => socket.close(FINAL_CLOSE),
  });
  if (!player) {
    socket.close(POLICY_VIOLATION, 'No such seat');
    return;
  }
  socket.on('message', (data, isBinary) => {
    if (isBinary) {
      player.receive(new Uint8Array(data as Buffer));
    }
  });
  socket.on('close', (code) => player.closed(code === FINAL_CLOSE));
}

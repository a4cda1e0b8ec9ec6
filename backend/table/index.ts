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
  /** Where this player's app reaches the table, on the host that its lobby socket called. */
  address(userId: number, host: string): string;
  /** The game as it stands. */
  match: Match;
  /**
   * Of a player whose game is over: whether he has seen the end, or sees it now. A forgotten table
   * shows it to nobody.
   */
  knowsEnd(userId: number): boolean;
}

/** Who comes back this long after the end still finds the result. */
const KEPT_AFTER_END = 60 * 60_000;

onControl(
  'tableTimes',
  `{join, countdown, longCountdown, turn, extra, ...}: other times at all tables, in milliseconds, such
as how long a player may take for his turn. Answers what holds now.`,
  (changes) => adjust(TIMES, changes),
);

interface Entry {
  table: Table;
  /** The last piece of each player's address opens his seat only. */
  tails: Map<number, string>;
  endedAt?: number;
  /** Those whose apps have closed the connection for good. */
  readonly knowEnd: Set<number>;
}

const tables = new Map<string, Entry>();

function forgetOldTables(): void {
  for (const [battleId, { endedAt }] of tables) {
    if (endedAt !== undefined && clock.now() - endedAt > KEPT_AFTER_END) {
      tables.delete(battleId);
    }
  }
}

/** Opens a table for two or four players; `onResult` is called exactly once. */
export function openTable(battle: Battle, seats: Seat[], onResult: OnResult): OpenTable {
  forgetOldTables();
  const { battleId } = battle;
  const table = new Table(battle, seats, clock, (standings) => {
    entry.endedAt = clock.now();
    onResult(standings);
  });
  const tails = new Map(seats.map(({ userId }) => [userId, randomBytes(12).toString('hex')]));
  const entry: Entry = { table, tails, knowEnd: new Set() };
  tables.set(battleId, entry);
  return {
    match: table.match,
    // The app reads the battle's id between "__g_key" and "&playerId".
    address: (userId, host) =>
      `ws://${host}/table?t=1__g_key_${battleId}_${tails.get(userId)}&playerId=${userId}`,
    knowsEnd: (userId) =>
      entry.knowEnd.has(userId) || table.isInTouch(userId) || tables.get(battleId) !== entry,
  };
}

export interface PlayerEnd {
  receive(frame: Uint8Array): void;
  /** `isForGood`: the app said so, having shown the player how his game ended. */
  closed(isForGood?: boolean): void;
}

/** Lets a connection take the seat that its address opens; nothing for any other address. */
export function takeSeat(address: string, connection: Connection): PlayerEnd | undefined {
  const query = new URL(address, 'ws://localhost').searchParams;
  const [, battleId = '', tail] = /^1__g_key_([^_]+)_(.+)$/.exec(query.get('t') ?? '') ?? [];
  const userId = Number(query.get('playerId'));
  const entry = tables.get(battleId);
  if (!entry || !tail || entry.tails.get(userId) !== tail) {
    return undefined;
  }
  const { table, knowEnd } = entry;
  table.connect(userId, connection);
  return {
    receive: (frame) => table.receive(userId, connection, frame),
    closed(isForGood = false) {
      table.disconnect(userId, connection);
      if (table.isInTouch(userId)) {
        return;
      }
      if (isForGood) {
        knowEnd.add(userId);
      } else {
        knowEnd.delete(userId);
      }
    },
  };
}

const POLICY_VIOLATION = 1008;
/** On the wire for the app's own code 1030: this connection is not opened again. */
const FINAL_CLOSE = 4030;

/** Takes a player's connection; `/table` is its path. */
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

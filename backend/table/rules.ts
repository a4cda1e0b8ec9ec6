import { COLOURS, type Colour, cellAt, isSafe, STEPS_HOME } from './board';
import type { RandomInteger } from './dice';
import type { Seat } from './types';

export interface Pawn {
  /** First letter of the colour and a number, such as "g1". */
  id: string;
  steps: number;
}

export interface Player {
  userId: number;
  isComputer: boolean;
  colour: Colour;
  pawns: Pawn[];
  score: number;
  /** Completed turns. An extra turn is part of the turn in which it was won. */
  turnsPlayed: number;
  missedTurns: number;
  lastRoll: number;
  /** Why the player is out of the game. Undefined while the player takes part. */
  out?: 'left' | 'timedOut';
}

export interface Bonus {
  kill: number;
  home: number;
}

interface Killed {
  victim: Player;
  pawn: Pawn;
  /** Points that the owner of the captured pawn loses. */
  lost: number;
}

export interface Move {
  from: number;
  to: number;
  /** Points in addition to the steps. */
  extra: number;
  killed: Killed[];
  isHome: boolean;
}

const MISSES_ALLOWED = 3;

export function seatPlayer(userId: number, colour: Colour, isComputer = false): Player {
  const pawns = [1, 2, 3, 4].map((number) => ({ id: `${colour[0]}${number}`, steps: 0 }));
  const nothing = { score: 0, turnsPlayed: 0, missedTurns: 0, lastRoll: 0 };
  return { userId, isComputer, colour, pawns, ...nothing };
}

/** Gives each player a colour. The first one is random, and two players sit opposite each other. */
export function seatPlayers(seats: readonly Seat[], chance: RandomInteger): Player[] {
  const first = chance(COLOURS.length);
  const distance = COLOURS.length / seats.length;
  return seats.map(({ userId, computer }, index) => {
    const colour = COLOURS[(first + index * distance) % COLOURS.length] ?? 'green';
    return seatPlayer(userId, colour, computer);
  });
}

export function cellOf(player: Player, pawn: Pawn): number {
  return cellAt(player.colour, pawn.steps);
}

/** Returns the pawns that can move by the whole roll. Home has to be reached exactly. */
export function movablePawns(player: Player, roll: number): Pawn[] {
  return player.pawns.filter(({ steps }) => steps + roll <= STEPS_HOME);
}

export function pawnsOn(player: Player, cell: number): Pawn[] {
  return player.out ? [] : player.pawns.filter((pawn) => cellOf(player, pawn) === cell);
}

/**
 * Returns the pawns that are captured if the mover lands on this cell. Two pawns of one colour
 * protect each other.
 */
function killedOn(players: Player[], mover: Player, cell: number): Killed[] {
  if (isSafe(cell)) {
    return [];
  }
  return players.flatMap((victim) => {
    const [pawn, ...others] = victim === mover ? [] : pawnsOn(victim, cell);
    return pawn && others.length === 0 ? [{ victim, pawn, lost: pawn.steps }] : [];
  });
}

/** Returns the result of a move without making it. */
export function previewMove(
  players: Player[],
  mover: Player,
  pawn: Pawn,
  roll: number,
  bonus: Bonus = { kill: 0, home: 0 },
): Move {
  const steps = pawn.steps + roll;
  const to = cellAt(mover.colour, steps);
  const killed = killedOn(players, mover, to);
  const isHome = steps === STEPS_HOME;
  const extra = killed.length * bonus.kill + (isHome ? bonus.home : 0);
  return { from: cellOf(mover, pawn), to, extra, killed, isHome };
}

export function movePawn(
  players: Player[],
  mover: Player,
  pawn: Pawn,
  roll: number,
  bonus?: Bonus,
): Move {
  const move = previewMove(players, mover, pawn, roll, bonus);
  pawn.steps += roll;
  mover.score += roll + move.extra;
  for (const { victim, pawn: killed, lost } of move.killed) {
    killed.steps = 0;
    victim.score = Math.max(0, victim.score - lost);
  }
  return move;
}

export function winsExtraTurn(roll: number, move?: Move): boolean {
  return roll === 6 || Boolean(move && (move.killed.length > 0 || move.isHome));
}

export function allHome(player: Player): boolean {
  return player.pawns.every(({ steps }) => steps === STEPS_HOME);
}

/** Costs the player one of three lives. After the last one the player is out of the game. */
export function missTurn(player: Player): void {
  player.missedTurns += 1;
  if (player.missedTurns >= MISSES_ALLOWED) {
    player.out = 'timedOut';
  }
}

export function playersInGame(players: Player[]): Player[] {
  return players.filter(({ out }) => !out);
}

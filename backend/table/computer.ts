import { type Colour, cellAt, isSafe, STEPS_HOME } from './board';
import type { RandomInteger } from './dice';
import { type Pawn, type Player, pawnsOn, previewMove } from './rules';

/**
 * Returns how many milliseconds a computer player waits before rolling or picking a pawn. Similar
 * to the time that people need.
 */
export function thinkingTime(chance: RandomInteger, choices = 1): number {
  return 600 + chance(900) + (choices > 1 ? chance(1000) : 0);
}

const MAX_ROLL = 6;

function canReach(colour: Colour, steps: number, cell: number): boolean {
  for (let roll = 1; roll <= MAX_ROLL && steps + roll <= STEPS_HOME; roll += 1) {
    if (cellAt(colour, steps + roll) === cell) {
      return true;
    }
  }
  return false;
}

/** Counts the opposing pawns that could capture a single pawn on this cell with their next roll. */
function countThreats(players: Player[], mover: Player, cell: number): number {
  if (isSafe(cell)) {
    return 0;
  }
  return players
    .filter((player) => player !== mover && !player.out)
    .flatMap(({ colour, pawns }) => pawns.filter(({ steps }) => canReach(colour, steps, cell)))
    .length;
}

/** Estimates the value of a move, measured in steps that are won or saved. */
function estimateValue(players: Player[], mover: Player, pawn: Pawn, roll: number): number {
  const move = previewMove(players, mover, pawn, roll);
  const won = move.killed.reduce((sum, { lost }) => sum + 20 + lost, 0) + (move.isHome ? 25 : 0);
  const isCovered = pawnsOn(mover, move.to).length > 0;
  const wasCovered = pawnsOn(mover, move.from).length > 1;
  const dangerThere = isCovered ? 0 : countThreats(players, mover, move.to);
  const dangerHere = wasCovered ? 0 : countThreats(players, mover, move.from);
  const risk = (pawn.steps + roll) * Math.min(1, dangerThere * 0.25);
  const saved = pawn.steps * Math.min(1, dangerHere * 0.25);
  return won + saved - risk + (isSafe(move.to) ? 4 : 0) + pawn.steps / STEPS_HOME;
}

/** Returns the pawn with the best move. */
export function choosePawn(
  players: Player[],
  player: Player,
  movable: Pawn[],
  roll: number,
): Pawn | undefined {
  const values = new Map(movable.map((pawn) => [pawn, estimateValue(players, player, pawn, roll)]));
  return [...movable].sort((a, b) => (values.get(b) ?? 0) - (values.get(a) ?? 0))[0];
}

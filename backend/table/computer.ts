import { type Colour, cellAt, isSafe, STEPS_HOME } from './board';
import type { Chance } from './dice';
import { type Pawn, type Player, pawnsOn, previewMove } from './rules';

/** Milliseconds until a computer rolls or picks: as long as a person takes. */
export function thinkingTime(chance: Chance, choices = 1): number {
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

/** How many opposing pawns could kill a single pawn on this cell with their next roll. */
function threats(players: Player[], mover: Player, cell: number): number {
  if (isSafe(cell)) {
    return 0;
  }
  return players
    .filter((player) => player !== mover && !player.out)
    .flatMap(({ colour, pawns }) => pawns.filter(({ steps }) => canReach(colour, steps, cell)))
    .length;
}

/** What a move is worth, in steps won or saved. */
function worth(players: Player[], mover: Player, pawn: Pawn, roll: number): number {
  const move = previewMove(players, mover, pawn, roll);
  const won = move.killed.reduce((sum, { lost }) => sum + 20 + lost, 0) + (move.isHome ? 25 : 0);
  const isCovered = pawnsOn(mover, move.to).length > 0;
  const wasCovered = pawnsOn(mover, move.from).length > 1;
  const dangerThere = isCovered ? 0 : threats(players, mover, move.to);
  const dangerHere = wasCovered ? 0 : threats(players, mover, move.from);
  const risk = (pawn.steps + roll) * Math.min(1, dangerThere * 0.25);
  const saved = pawn.steps * Math.min(1, dangerHere * 0.25);
  return won + saved - risk + (isSafe(move.to) ? 4 : 0) + pawn.steps / STEPS_HOME;
}

/** The best of the pawns that can move. */
export function choosePawn(
  players: Player[],
  player: Player,
  movable: Pawn[],
  roll: number,
): Pawn | undefined {
  const worths = new Map(movable.map((pawn) => [pawn, worth(players, player, pawn, roll)]));
  return [...movable].sort((a, b) => (worths.get(b) ?? 0) - (worths.get(a) ?? 0))[0];
}

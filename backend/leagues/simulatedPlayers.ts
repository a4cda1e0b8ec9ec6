import { type Chance, chanceOf } from '../table/dice';

/** An entry of somebody who plays elsewhere. */
interface CrowdEntry {
  joinedId: string;
  userId: number;
  name: string;
  joinedAt: number;
  games: {
    endedAt: number;
    score: number;
    /** Another entry, by its place in the crowd. */
    opponent: number;
    opponentScore: number;
  }[];
}

/** The other players of a league. What they will do is settled from the start, so any time can be shown. */
export interface SimulatedPlayers {
  entries: readonly CrowdEntry[];
  joinedBy(at: number): number;
}

/** By the face that goes with their user id. */
const NAMES = [
  ['Rohan', 'Arjun', 'Nikhil', 'Amit', 'Sameer', 'Dev', 'Rahul', 'Aditya', 'Varun', 'Manish'],
  ['Anaya', 'Kavya', 'Priya', 'Isha', 'Nandini', 'Riya', 'Sneha', 'Pooja', 'Diya', 'Aditi'],
  ['Manjit', 'Gurdeep', 'Harjit', 'Balwinder', 'Jaspreet', 'Amrik', 'Sukhdev', 'Kirpal'],
  ['Kabir', 'Imran', 'Farhan', 'Zaid', 'Yusuf', 'Salman', 'Irfan', 'Nadeem', 'Asif'],
  ['Meera', 'Lakshmi', 'Radha', 'Sunita', 'Geeta', 'Usha', 'Revathi', 'Divya', 'Shalini'],
  ['Suresh', 'Ramesh', 'Mahesh', 'Ganesh', 'Prakash', 'Mohan', 'Ravi', 'Vijay', 'Anand'],
];
/** Faces are told by the remainder of 6 in the app and of 8 here: in steps of 24 both agree. */
const STEP = 24;
const FIRST_USER_ID = 910_000_008;

const WIN = 50;

interface Plan {
  count: number;
  games: number;
  opens: number;
  closes: number;
  starts: number;
  ends: number;
}

export function simulatePlayers(seed: string, plan: Plan): SimulatedPlayers {
  let made: CrowdEntry[] | undefined;
  return {
    get entries() {
      made ??= makeEntries(seed, plan);
      return made;
    },
    joinedBy(at) {
      const next = this.entries.findIndex(({ joinedAt }) => joinedAt > at);
      return next < 0 ? this.entries.length : next;
    },
  };
}

function makeEntries(
  seed: string,
  { count, games, opens, closes, starts, ends }: Plan,
): CrowdEntry[] {
  const chance = chanceOf(seed);
  const between = (from: number, to: number) => from + chance(Math.max(1, Math.round(to - from)));
  /** About what twelve turns bring. Not quite every other game is won. */
  const playGame = () => {
    const lower = 25 + chance(18) + chance(18);
    const higher = lower + chance(18) + WIN;
    return chance(100) < 45
      ? { score: higher, opponentScore: lower }
      : { score: lower, opponentScore: higher };
  };
  const entries = Array.from({ length: count }, () => between(opens, closes))
    .sort((a, b) => a - b)
    .map((joinedAt, index) => {
      const from = Math.max(joinedAt, starts);
      const ended = Array.from({ length: games }, () => between(from, ends)).sort((a, b) => a - b);
      return {
        joinedId: `${seed}x${index + 1}`,
        userId: FIRST_USER_ID + index * STEP,
        name: '',
        joinedAt,
        // The best one first: so those who have played keep their order among the ranks.
        games: ended
          .map(() => ({ ...playGame(), opponent: chance(count) }))
          .sort((a, b) => b.score - a.score)
          .map((game, place) => ({ ...game, endedAt: ended[place] ?? ends })),
      };
    });
  nameNeighbours(entries, chance);
  return entries;
}

/** Down the ranks nobody has the face of those next to him, and the names of a face take turns. */
function nameNeighbours(entries: readonly CrowdEntry[], chance: Chance): void {
  const best = ({ games: [first] }: CrowdEntry) => first ?? { score: 0, endedAt: 0 };
  const ranked = [...entries].sort(
    (a, b) => best(b).score - best(a).score || best(a).endedAt - best(b).endedAt,
  );
  const turns = NAMES.map(({ length }) => chance(length));
  let face = chance(NAMES.length);
  for (const entry of ranked) {
    face = (face + 1 + chance(2)) % NAMES.length;
    const names = NAMES[face] ?? [];
    const turn = turns[face] ?? 0;
    turns[face] = turn + 1;
    entry.userId += face;
    entry.name = names[turn % names.length] ?? '';
  }
}

import { type RandomInteger, seededRandom } from '../table/dice';

interface SimulatedEntry {
  joinedId: string;
  userId: number;
  name: string;
  joinedAt: number;
  games: {
    endedAt: number;
    score: number;
    /** Index of the opponent's entry. */
    opponent: number;
    opponentScore: number;
  }[];
}

/** The simulated players of a league. All their games are planned in advance, so ranks are known for any time. */
export interface SimulatedPlayers {
  entries: readonly SimulatedEntry[];
  /** Number of players who have joined until this time. */
  joinedBy(at: number): number;
}

/** Names that fit the app's six default profile images, in the order of these images. */
const NAMES = [
  ['Rohan', 'Arjun', 'Nikhil', 'Amit', 'Sameer', 'Dev', 'Rahul', 'Aditya', 'Varun', 'Manish'],
  ['Anaya', 'Kavya', 'Priya', 'Isha', 'Nandini', 'Riya', 'Sneha', 'Pooja', 'Diya', 'Aditi'],
  ['Manjit', 'Gurdeep', 'Harjit', 'Balwinder', 'Jaspreet', 'Amrik', 'Sukhdev', 'Kirpal'],
  ['Kabir', 'Imran', 'Farhan', 'Zaid', 'Yusuf', 'Salman', 'Irfan', 'Nadeem', 'Asif'],
  ['Meera', 'Lakshmi', 'Radha', 'Sunita', 'Geeta', 'Usha', 'Revathi', 'Divya', 'Shalini'],
  ['Suresh', 'Ramesh', 'Mahesh', 'Ganesh', 'Prakash', 'Mohan', 'Ravi', 'Vijay', 'Anand'],
];
/**
 * The user id selects the default profile image: modulo 6 in the app, modulo 8 in the backend. With user ids in
 * steps of 24, plus the number of the image (0 to 5), both select the same image.
 */
const USER_ID_STEP = 24;
const FIRST_USER_ID = 910_000_008;

const WIN_POINTS = 50;

interface Plan {
  count: number;
  games: number;
  opens: number;
  closes: number;
  starts: number;
  ends: number;
}

export function simulatePlayers(seed: string, plan: Plan): SimulatedPlayers {
  let entries: SimulatedEntry[] | undefined;
  return {
    get entries() {
      entries ??= planEntries(seed, plan);
      return entries;
    },
    joinedBy(at) {
      const next = this.entries.findIndex(({ joinedAt }) => joinedAt > at);
      return next < 0 ? this.entries.length : next;
    },
  };
}

function planEntries(
  seed: string,
  { count, games, opens, closes, starts, ends }: Plan,
): SimulatedEntry[] {
  const chance = seededRandom(seed);
  const between = (from: number, to: number) => from + chance(Math.max(1, Math.round(to - from)));
  /** Typical scores of a game with twelve turns. The player wins 45 % of the games. */
  const playGame = () => {
    const lower = 25 + chance(18) + chance(18);
    const higher = lower + chance(18) + WIN_POINTS;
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
        userId: FIRST_USER_ID + index * USER_ID_STEP,
        name: '',
        joinedAt,
        // The best game comes first, so a player's score doesn't change later.
        games: ended
          .map(() => ({ ...playGame(), opponent: chance(count) }))
          .sort((a, b) => b.score - a.score)
          .map((game, position) => ({ ...game, endedAt: ended[position] ?? ends })),
      };
    });
  setNamesAndImages(entries, chance);
  return entries;
}

/** Sets names and profile images, so that neighbours in the ranking have different ones. */
function setNamesAndImages(entries: readonly SimulatedEntry[], chance: RandomInteger): void {
  const best = ({ games: [first] }: SimulatedEntry) => first ?? { score: 0, endedAt: 0 };
  const ranked = [...entries].sort(
    (a, b) => best(b).score - best(a).score || best(a).endedAt - best(b).endedAt,
  );
  const nextNames = NAMES.map(({ length }) => chance(length));
  let image = chance(NAMES.length);
  for (const entry of ranked) {
    image = (image + 1 + chance(2)) % NAMES.length;
    const names = NAMES[image] ?? [];
    const nextName = nextNames[image] ?? 0;
    nextNames[image] = nextName + 1;
    entry.userId += image;
    entry.name = names[nextName % names.length] ?? '';
  }
}

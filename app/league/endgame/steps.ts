/** What follows a league game, one thing after the other; each says when the next may begin. */
export const STEP = {
  LOADING: 0,
  /** The player's games. */
  GAMES: 1,
  /** They make room for his place among the ranks. */
  RANK: 2,
  /** The ranks take the whole screen. */
  RANKS_GROW: 3,
  /** His neighbours come out from behind his row. */
  NEIGHBOURS: 4,
  LINK: 5,
  DONE: 6,
} as const;

/** Goes on from a step, unless it is over already. */
export type GoOn = (from: number) => void;

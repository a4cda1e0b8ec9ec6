/**
 * The steps of the screen that is shown after a league game. The component that plays a step calls
 * `finishStep` with this step once its animation has ended, and the screen starts the next one.
 */
export const STEP = {
  LOADING: 0,
  /** Shows the player's games. */
  GAMES: 1,
  /** Moves the games up, and shows the player's rank below them. */
  RANK: 2,
  /** Removes the games. The panel with the rank grows to the whole screen. */
  RANKS_GROW: 3,
  /** Shows the ranks directly above and below the player's. */
  NEIGHBOURS: 4,
  /** Shows the link to the full leaderboard. */
  LINK: 5,
  DONE: 6,
} as const;

/** Starts the step after `from`, unless a later step is already playing. */
export type FinishStep = (from: number) => void;

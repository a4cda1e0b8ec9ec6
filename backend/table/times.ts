/** Milliseconds. */
export const TIMES = {
  /** Nobody is waited for any longer than this. */
  join: 20_000,
  countdown: 3000,
  /** With a new player at the table, who is shown round it. */
  longCountdown: 5000,
  turn: 10_000,
  /** Each player's stock of extra time for the whole game. */
  extra: 10_000,
  /** The dice rolls this long on the screens before its face shows. */
  reveal: 500,
  noMove: 2000,
  cell: 200,
  kill: 300,
  home: 1000,
  /** In a league, for the choice after the opponent has left. */
  offer: 10_000,
};

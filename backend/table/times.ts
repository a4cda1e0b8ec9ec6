/** Durations in milliseconds. */
export const TIMES = {
  /**
   * Time for all players to come, before the game starts without the missing ones or is cancelled.
   */
  join: 20_000,
  countdown: 3000,
  /** Countdown if somebody plays for the first time, and the app explains the table. */
  longCountdown: 5000,
  turn: 10_000,
  /** Extra time of each player for all turns of the game together. */
  extra: 10_000,
  /** The app lets the die roll for this time before it shows the number. */
  reveal: 500,
  noMove: 2000,
  cell: 200,
  kill: 300,
  home: 1000,
  /** In a league game, time to choose what happens after the opponent has left. */
  offer: 10_000,
};

/**
 * Makes sure that a forfeit reaches the server, and that the app doesn't open the forfeited game again.
 *
 * The connection to the game's table drops a forfeit while it is down, and the server never confirms
 * one. If a forfeit is lost, the server keeps reporting the game as running, which would lead the
 * player back to it, and allows no other search.
 *
 * 1. `forfeitGame` saves the URL of the game and requests the player's status.
 * 2. If the status still contains this URL, `sendForfeit` opens a second connection to the table, and
 *    sends the forfeit and a ping. The forfeit has arrived if the ping gets a reply, or if the server
 *    no longer knows the game: see `app/connection/forfeit.ts`.
 * 3. Otherwise the status is requested again after growing pauses, which leads back to step 2.
 * 4. The game is done (`isOver`) once the forfeit has arrived, or once a status no longer contains the
 *    URL.
 *
 * The URL stays saved after that, because a late status may still contain it. A new search first waits
 * for one attempt of `sendForfeit`.
 */

import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider, type ForfeitedGame } from '@platform/core/preferences';
import { backoffDelay } from '@platform/core/utils/backoffDelay';
import { requestStatus } from './requestStatus';

const last = playerLifetime.createResettable(() => ({
  /** The last game that the player has forfeited or finished. Undefined until it is loaded. */
  game: undefined as Promise<ForfeitedGame | null> | undefined,
  sending: undefined as Promise<void> | undefined,
  /** Number of consecutive attempts that failed. */
  failures: 0,
}));

function saveGame(game: ForfeitedGame): void {
  last.game = Promise.resolve(game);
  void AsyncStorageProvider.setForfeitedGame(game);
}

function loadGame(): Promise<ForfeitedGame | null> {
  last.game ??= AsyncStorageProvider.getForfeitedGame();
  return last.game;
}

/** Call this after the player has forfeited a game over its own connection. */
export function forfeitGame(battleURL: string): void {
  saveGame({ battleURL, isOver: false });
  requestStatus();
}

/**
 * Keeps the app from opening this game again, because the player has seen its result. The server may
 * not know that yet, and still report the game.
 */
export function markResultSeen(battleURL: string): void {
  saveGame({ battleURL, isOver: true });
}

/**
 * Like `markResultSeen`, for a result that has just arrived. Isn't saved, so that the player sees the
 * result again if the app is closed in this moment.
 */
export function markResultReceived(battleURL: string): void {
  last.game = Promise.resolve({ battleURL, isOver: true });
}

/**
 * Call this for each status from the server, with the URL of the game in it, or ''. Returns whether
 * the player is done with this game, so that the app has to ignore it. Sends the forfeit again if it
 * may not have arrived.
 */
export async function syncForfeitedGame(battleURL: string): Promise<boolean> {
  const game = await loadGame();
  if (game?.battleURL === battleURL) {
    void sendForfeit();
    return true;
  }
  if (game && !game.isOver) {
    saveGame({ ...game, isOver: true });
  }
  return false;
}

/** Sends the forfeit if the server may not know of it yet. Resolves after this attempt. */
export async function sendForfeit(): Promise<void> {
  const game = await loadGame();
  if (game && !game.isOver) {
    last.sending ??= attemptForfeit(game).finally(() => {
      last.sending = undefined;
    });
    await last.sending;
  }
}

async function attemptForfeit(game: ForfeitedGame): Promise<void> {
  let hasArrived = false;
  try {
    const { forfeit } = await import('@app/connection/forfeit');
    hasArrived = await forfeit(game.battleURL);
  } catch {
    // In a browser, loading the code may fail, too.
  }
  last.failures = hasArrived ? 0 : last.failures + 1;
  // Another player may have signed in since.
  if (hasArrived && (await loadGame()) === game) {
    saveGame({ ...game, isOver: true });
  }
  // The reply leads to the next attempt, or reports that the game is over for the player.
  setTimeout(requestStatus, hasArrived ? 0 : backoffDelay(last.failures));
}

import { playerLifetime } from '@platform/core/lifetime';
import { AsyncStorageProvider, type ForfeitedGame } from '@platform/core/preferences';
import { backoffDelay } from '@platform/core/utils/backoffDelay';
import { requestStatus } from './requestStatus';

const last = playerLifetime.createResettable(() => ({
  /** Read from the phone's memory at first: the app may have been closed before the server knew. */
  game: undefined as Promise<ForfeitedGame | null> | undefined,
  telling: undefined as Promise<void> | undefined,
  /** Times in a row that the table couldn't be reached. */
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

/**
 * The player has left this game for good, whether or not his word has reached the table's server.
 * Nothing leads back to it; as long as the server speaks of it, it is told again.
 */
export function forfeitGame(battleURL: string): void {
  saveGame({ battleURL, isOver: false });
  requestStatus();
}

/** He has seen how this game ended: nothing leads back to it, whether or not the server knows. */
export function markResultSeen(battleURL: string): void {
  saveGame({ battleURL, isOver: true });
}

/** Whether the server's word about the player's present game, or about none, means this one. */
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

/** Tries to let the server know. */
export async function sendForfeit(): Promise<void> {
  const game = await loadGame();
  if (game && !game.isOver) {
    last.telling ??= tell(game).finally(() => {
      last.telling = undefined;
    });
    await last.telling;
  }
}

async function tell(game: ForfeitedGame): Promise<void> {
  let hasArrived = false;
  try {
    const { forfeit } = await import('@app/connection/forfeit');
    hasArrived = await forfeit(game.battleURL);
  } catch {
    // In a browser the code itself may not have come.
  }
  last.failures = hasArrived ? 0 : last.failures + 1;
  // Not after a sign-out meanwhile.
  if (hasArrived && (await loadGame()) === game) {
    saveGame({ ...game, isOver: true });
  }
  // Its answer leads to the next try, or tells whoever waits for it that the player is free.
  setTimeout(requestStatus, hasArrived ? 0 : backoffDelay(last.failures));
}

import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { askForStatus } from './declinedSearch';

/** Until a table that couldn't be reached is tried again, in milliseconds. */
const NEXT_TRY = 3000;

interface ForfeitedGame {
  battleURL: string;
  /** The server no longer counts on the player. */
  isOver: boolean;
}

const last = playerLifetime.keep(() => ({
  /** Read from the phone's memory at first: the app may have been closed before the server knew. */
  game: undefined as Promise<ForfeitedGame | null> | undefined,
  telling: undefined as Promise<boolean> | undefined,
}));

function remember(game: ForfeitedGame): void {
  last.game = Promise.resolve(game);
  void cacheStoreObjectData(CACHE.FORFEITED_GAME, game);
}

function recall(): Promise<ForfeitedGame | null> {
  last.game ??= cacheGetObjectData<ForfeitedGame>(CACHE.FORFEITED_GAME);
  return last.game;
}

/**
 * The player has left this game for good, whether or not his word has reached the table's server.
 * Nothing leads back to it; as long as the server speaks of it, it is told again.
 */
export function forfeitGame(battleURL: string): void {
  remember({ battleURL, isOver: false });
  askForStatus();
}

/** Whether the server's word about the player's present game, or about none, means this one. */
export async function isForfeited(battleURL: string): Promise<boolean> {
  const game = await recall();
  if (game?.battleURL === battleURL) {
    void reportForfeit();
    return true;
  }
  if (game && !game.isOver) {
    remember({ ...game, isOver: true });
  }
  return false;
}

/** Sees to it that the server knows; false while the table can't be reached. */
export async function reportForfeit(): Promise<boolean> {
  const game = await recall();
  if (!game || game.isOver) {
    return true;
  }
  last.telling ??= tell(game).finally(() => {
    last.telling = undefined;
  });
  return last.telling;
}

async function tell(game: ForfeitedGame): Promise<boolean> {
  let hasArrived = false;
  try {
    const { forfeit } = await import('@app/connection/forfeit');
    hasArrived = await forfeit(game.battleURL);
  } catch {
    // In a browser the code itself may not have come.
  }
  // Not after a sign-out meanwhile.
  if (hasArrived && (await recall()) === game) {
    remember({ ...game, isOver: true });
  }
  // Its answer leads to the next try, or tells whoever waits for it that the player is free.
  setTimeout(askForStatus, hasArrived ? 0 : NEXT_TRY);
  return hasArrived;
}

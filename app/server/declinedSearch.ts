import { MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { leaveGameBattleV3 } from './api';

/** No join is on its way for longer than this, in milliseconds. */
const LONGEST_WAY = 15 * 60_000;
/** Until the server is asked again about a leave that got no answer. */
const NEXT_TRY = 3000;

interface DeclinedSearch {
  battleId: string;
  at: number;
}

const last = playerLifetime.keep(() => ({
  /** Read from the phone's memory at first: the app may have been closed before the server knew. */
  declined: undefined as Promise<DeclinedSearch | null> | undefined,
}));

function remember(search: DeclinedSearch | null): void {
  last.declined = Promise.resolve(search);
  void cacheStoreObjectData(CACHE.DECLINED_SEARCH, search);
}

/**
 * The player has said no to this search, whether or not the server knows: a join that still
 * arrives, or a search that ran on without him, is left as soon as the server speaks of it.
 */
export function declineSearch(battleId: string | number): void {
  remember({ battleId: String(battleId), at: Date.now() });
}

/** He has pressed Play again. */
export function forgetDeclinedSearch(): void {
  remember(null);
}

export async function isDeclined(battleId: string): Promise<boolean> {
  last.declined ??= cacheGetObjectData(CACHE.DECLINED_SEARCH);
  const search = await last.declined;
  return search?.battleId === battleId && Date.now() - search.at < LONGEST_WAY;
}

/** Leaves what `declineSearch` has named, and asks again until the server has answered. */
export async function leaveDeclinedSearch(battleId: string | number): Promise<void> {
  const result = await leaveGameBattleV3({ gameID: battleId, isFreeApp: false });
  if (result.isError) {
    setTimeout(askForStatus, NEXT_TRY);
  } else {
    dispatchAction(fetchCurrentBalanceAction());
  }
}

/** The answer comes as a status of the player's search; a new connection asks by itself. */
export function askForStatus(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}

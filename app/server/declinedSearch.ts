import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { pauseAfter } from '@platform/core/utils/pauses';
import { leaveGameBattleV3 } from './api';

/** No join is on its way for longer than this, in milliseconds. */
const LONGEST_WAY = 15 * 60_000;
/** No leave that is still under way after so many milliseconds is worth waiting for. */
const LONGEST_LEAVE = 5000;

interface DeclinedSearch {
  battleId: string;
  at: number;
  /** The player was told that his fee comes back: a match that was found is not played either. */
  isRefundPromised: boolean;
  /** The server has spoken of it; until then the join may still be on its way. */
  isKnown: boolean;
  /** The match that it has led to. */
  battleURL?: string;
}

const last = playerLifetime.keep(() => ({
  /** Read from the phone's memory at first: the app may have been closed before the server knew. */
  declined: undefined as Promise<DeclinedSearch | null> | undefined,
  leaves: Promise.resolve() as Promise<unknown>,
  /** Leaves in a row that got no answer. */
  failures: 0,
}));

function remember(search: DeclinedSearch | null): void {
  last.declined = Promise.resolve(search);
  void cacheStoreObjectData(CACHE.DECLINED_SEARCH, search);
}

/**
 * The player has said no to this search, whether or not the server knows: a join that still
 * arrives, or a search that ran on without him, is left as soon as the server speaks of it.
 */
export function declineSearch(
  battleId: string | number,
  { isKnown = false, isRefundPromised = false } = {},
): void {
  remember({ battleId: String(battleId), at: Date.now(), isKnown, isRefundPromised });
}

/** He has pressed Play again, or the server doesn't let him go. */
export function forgetDeclinedSearch(): void {
  remember(null);
}

async function declinedSearch(): Promise<DeclinedSearch | undefined> {
  last.declined ??= cacheGetObjectData(CACHE.DECLINED_SEARCH);
  const search = await last.declined;
  return search && Date.now() - search.at < LONGEST_WAY ? search : undefined;
}

/** The fee of a search was promised back, and that isn't over yet as far as the app knows. */
export async function awaitsRefund(): Promise<boolean> {
  return (await declinedSearch())?.isRefundPromised === true;
}

/**
 * What the player has declined, if the server's status speaks of it. Once it speaks of anything else,
 * that is over: the same battle may be searched again, also on another phone.
 */
export async function findDeclined(frame: BattleMatchStatus): Promise<DeclinedSearch | undefined> {
  const search = await declinedSearch();
  if (!search) {
    return undefined;
  }
  const { status, battleTemplate, battleURL } = frame;
  const isSame = status !== MATCH_STATUS.IDLE && battleTemplate?.templateId === search.battleId;
  if (isSame && (!search.battleURL || search.battleURL === battleURL)) {
    remember({ ...search, isKnown: true, battleURL });
    return search;
  }
  if (search.isKnown) {
    forgetDeclinedSearch();
  }
  return undefined;
}

/** Leaves what `declineSearch` has named, and asks again until the server has answered. */
export function leaveDeclinedSearch(battleId: string | number): void {
  last.leaves = Promise.all([last.leaves, leave(battleId)]);
}

/** Until then the leave of a search may overtake the join of the next, and end that one. */
export async function allLeft(): Promise<void> {
  await Promise.race([last.leaves, new Promise((done) => setTimeout(done, LONGEST_LEAVE))]);
}

async function leave(battleId: string | number): Promise<void> {
  const result = await leaveGameBattleV3({ gameID: battleId, isFreeApp: false });
  if (result.isError) {
    last.failures += 1;
    setTimeout(askForStatus, pauseAfter(last.failures));
  } else {
    last.failures = 0;
    dispatchAction(fetchCurrentBalanceAction());
  }
}

/** The answer comes as a status of the player's search; a new connection asks by itself. */
export function askForStatus(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}

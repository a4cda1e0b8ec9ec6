import type { BattleMatchStatus } from '@app/protocol/lobby/lobbySchema';
import { JOIN_STATUS_CODES, MATCH_STATUS, MessageType } from '@app/protocol/lobby/vocabulary';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { CACHE, cacheGetObjectData, cacheStoreObjectData } from '@platform/core/cache';
import { playerLifetime } from '@platform/core/lifetime';
import { dispatchAction } from '@platform/core/store';
import { pauseAfter } from '@platform/core/utils/pauses';
import { leaveGameBattleV3 } from './api';

/** No leave that is still under way after so many milliseconds is worth waiting for. */
const LONGEST_LEAVE = 5000;

interface DeclinedSearch {
  battleId: string;
  /** The player was told that his fee comes back: a match that was found is not played either. */
  isRefundPromised: boolean;
  /**
   * The server has spoken of it, or has let go of it after its join was over. Until then the join may
   * still be on its way; from then on the server's next word about anything else is the end of it.
   */
  isKnown: boolean;
  /** The match that it has led to. */
  battleURL?: string;
}

const last = playerLifetime.keep(() => ({
  /** Read from the phone's memory at first: the app may have been closed before the server knew. */
  declined: undefined as Promise<DeclinedSearch | null> | undefined,
  leaves: new Set<Promise<unknown>>(),
  /** Leaves in a row that got no answer. */
  failures: 0,
}));

function remember(search: DeclinedSearch | null): void {
  last.declined = Promise.resolve(search);
  void cacheStoreObjectData(CACHE.DECLINED_SEARCH, search);
}

function recall(): Promise<DeclinedSearch | null> {
  last.declined ??= cacheGetObjectData<DeclinedSearch>(CACHE.DECLINED_SEARCH);
  return last.declined;
}

/**
 * The player has said no to this search, whether or not the server knows: a join that still
 * arrives, or a search that ran on without him, is left as soon as the server speaks of it.
 */
export function declineSearch(
  battleId: string | number,
  { isKnown = false, isRefundPromised = false } = {},
): void {
  remember({ battleId: String(battleId), isKnown, isRefundPromised });
}

/** He has pressed Play again, or the server doesn't let him go. */
export function forgetDeclinedSearch(): void {
  remember(null);
}

/** Until its next word the server may still hold the player to what he has declined. */
export async function isStillHeld(): Promise<boolean> {
  return (await recall())?.isKnown === true;
}

/**
 * Ends what the server's status speaks of, if the player has declined it: the server hears so again, and
 * the answer is true. A match that was found all the same is played, unless his fee was promised back.
 */
export async function endDeclined(frame: BattleMatchStatus): Promise<boolean> {
  const search = await recall();
  if (!search) {
    return false;
  }
  const { status, battleTemplate, battleURL } = frame;
  const isSearching = status === MATCH_STATUS.SEARCHING;
  const isSame =
    status !== MATCH_STATUS.IDLE &&
    battleTemplate?.templateId === search.battleId &&
    (!search.battleURL || search.battleURL === battleURL);
  if (isSame && (isSearching || search.isRefundPromised)) {
    remember({ ...search, isKnown: true, battleURL });
    if (isSearching) {
      leaveDeclinedSearch(search.battleId);
    } else {
      // It may have been called off by now.
      dispatchAction(fetchCurrentBalanceAction());
    }
    return true;
  }
  if (isSame || search.isKnown) {
    forgetDeclinedSearch();
  } else if (status === MATCH_STATUS.IDLE && last.leaves.size === 0) {
    leaveDeclinedSearch(search.battleId);
  }
  return false;
}

/**
 * Leaves what `declineSearch` has named, and asks again until the server has answered. A join that
 * reached it after the leave would be paid for and played.
 */
export function leaveDeclinedSearch(
  battleId: string | number,
  joining: Promise<unknown> = Promise.resolve(),
): void {
  void holdJoins(joining.then(() => leave(battleId)));
}

/** The next join waits for this leave, which might overtake it and end the new search. */
export function holdJoins<Result>(leaving: Promise<Result>): Promise<Result> {
  const { leaves } = last;
  leaves.add(leaving);
  return leaving.finally(() => leaves.delete(leaving));
}

export async function allLeft(): Promise<void> {
  const isTooLong = new Promise((done) => setTimeout(done, LONGEST_LEAVE));
  await Promise.race([Promise.all(last.leaves), isTooLong]);
}

async function leave(battleId: string | number): Promise<void> {
  const result = await leaveGameBattleV3({ gameID: battleId, isFreeApp: false });
  if (result.isError) {
    last.failures += 1;
    setTimeout(askForStatus, pauseAfter(last.failures));
  } else {
    last.failures = 0;
    dispatchAction(fetchCurrentBalanceAction());
    if (result.data?.data?.statusCode === JOIN_STATUS_CODES.SUCCESS) {
      await confirmLeft(battleId);
    }
  }
}

/** The server has let the player go, and no join can follow: it is asked for its last word. */
export async function confirmLeft(battleId: string | number): Promise<void> {
  const search = await recall();
  if (search?.battleId === String(battleId)) {
    remember({ ...search, isKnown: true });
    askForStatus();
  }
}

/** The answer comes as a status of the player's search; a new connection asks by itself. */
export function askForStatus(): void {
  gameLobbyVariables.lobbyConnection?.sendMessage(MessageType.RECONN);
}

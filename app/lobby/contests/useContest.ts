import { kindOf } from '@app/battles/cards/battleState';
import { CONTEST_STATUS } from '@app/protocol/lobby/vocabulary';
import { reloadBattles } from '@app/server/battles';
import { type RootState, useAppSelector } from '@app/store/rootStore';
import { useEffect, useState } from 'react';

const ENDED: readonly (number | undefined)[] = [
  CONTEST_STATUS.CONTEST_ENDED,
  CONTEST_STATUS.CONTEST_CANCELED,
];

function stateOf(state: RootState, battleId: number, isListLoaded: boolean) {
  const { battles, contestDetails, isLoading, errorMessage } = state.cashGame;
  if (!battleId) {
    return 'none';
  }
  if (!battles[battleId]) {
    return isListLoaded && !isLoading && !errorMessage ? 'over' : 'unknown';
  }
  if (!kindOf(state, battleId).isContest) {
    return 'none';
  }
  return ENDED.includes(contestDetails[battleId]?.status) ? 'over' : 'open';
}

/**
 * Returns the state of a contest, whose id may come from a link: "open" or "over"; "none" if the id
 * belongs to another kind of battle; "unknown" while the list of battles is loading or has failed
 * to load. Then the request is repeated.
 */
export function useContest(battleId: number): ReturnType<typeof stateOf> {
  const isListed = useAppSelector(({ cashGame }) => Boolean(cashGame.battles[battleId]));
  const [loadedFor, setLoadedFor] = useState<number>();
  // Load the list again if it doesn't contain the contest, which may be newer than the list.
  useEffect(() => {
    if (!isListed) {
      void reloadBattles().then(() => setLoadedFor(battleId));
    }
  }, [isListed, battleId]);
  const state = useAppSelector((root) => stateOf(root, battleId, loadedFor === battleId));
  // Once over, the contest stays over on this screen, even if the server starts a new one with the
  // same id. Otherwise a button with a price could appear where the player is about to press.
  const [overId, setOverId] = useState<number>();
  if (state === 'over' && overId !== battleId) {
    setOverId(battleId);
  }
  return overId === battleId ? 'over' : state;
}

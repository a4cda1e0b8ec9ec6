import { kindOf } from '@app/battles/cards/battleState';
import { CONTEST_STATUS, GAME_ID } from '@app/protocol/lobby/vocabulary';
import { fetchGameDetail } from '@app/server/battles';
import { type RootState, useAppSelector } from '@app/store/rootStore';
import { useEffect, useState } from 'react';

const ENDED: readonly (number | undefined)[] = [
  CONTEST_STATUS.CONTEST_ENDED,
  CONTEST_STATUS.CONTEST_CANCELED,
];

function stateOf(state: RootState, battleId: number, isAsked: boolean) {
  const { battles, contestDetails, isLoading, errorMessage } = state.cashGame;
  if (!battleId) {
    return 'none';
  }
  if (!battles[battleId]) {
    return isAsked && !isLoading && !errorMessage ? 'over' : 'unknown';
  }
  if (!kindOf(state, battleId).isContest) {
    return 'none';
  }
  return ENDED.includes(contestDetails[battleId]?.status) ? 'over' : 'open';
}

/** What has become of a contest: a link may name one that is over, or a battle that never was one. */
export function useContest(battleId: number): ReturnType<typeof stateOf> {
  const isListed = useAppSelector(({ cashGame }) => Boolean(cashGame.battles[battleId]));
  const [askedFor, setAskedFor] = useState<number>();
  // The list on this phone may be older than the contest.
  useEffect(() => {
    if (!isListed) {
      void fetchGameDetail(GAME_ID.RARA).then(() => setAskedFor(battleId));
    }
  }, [isListed, battleId]);
  const state = useAppSelector((root) => stateOf(root, battleId, askedFor === battleId));
  // The next one that opens under its id must not bring a price under the finger.
  const [past, setPast] = useState<number>();
  if (state === 'over' && past !== battleId) {
    setPast(battleId);
  }
  return past === battleId ? 'over' : state;
}

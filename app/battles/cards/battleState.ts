import {
  BATTLE_REWARD_TYPE,
  BATTLE_TYPE,
  CONTEST_TYPE,
  SEARCH_STATUS,
} from '@app/protocol/lobby/vocabulary';
import type { RootState } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { DOT_STRING } from '@app/ui/amounts';

/**
 * Returns whether the player is searching for opponents, and whether that search is for this
 * battle.
 */
export function searchStateOf({ gameSearch }: RootState, battleId: number) {
  const searchActive = gameSearch.status === SEARCH_STATUS.SEARCHING;
  const templateId = gameSearch.gameState.battleTemplate?.templateId;
  return {
    searchActive,
    searchActiveOnCurrentTemplate: searchActive && String(templateId) === String(battleId),
  };
}

/**
 * Returns whether this battle is a contest, whether the contest is an instant match, and whether
 * the prize is paid in cash or credits.
 */
export function kindOf({ cashGame }: RootState, battleId: number) {
  const tile = cashGame.battles[battleId];
  const battleType = tile?.battleType ?? BATTLE_TYPE.BATTLE;
  const contestType = cashGame.contestDetails[battleId]?.type ?? CONTEST_TYPE.POOLING;
  return {
    battleType,
    isContest: battleType === BATTLE_TYPE.CONTEST,
    isInstant: contestType === CONTEST_TYPE.INSTANT,
    rewardType: tile?.battleRewardType ?? BATTLE_REWARD_TYPE.CASH,
  };
}

/** Whether this free battle has no games left today, for this player or for all players. */
export function isFreeLimitReached(tile: Battle): boolean {
  const { entryValue, freeBattleGlobalLimitExpired, freeBattlesRemaining } = tile;
  return entryValue === 0 && (freeBattleGlobalLimitExpired || freeBattlesRemaining === 0);
}

/** Returns a text such as "4 Player • 2 Winner". */
export const playersAndWinnersText = ({ numberOfPlayers, winnerCount }: Battle): string =>
  `${numberOfPlayers} Player ${DOT_STRING} ${winnerCount} Winner`;

import {
  BATTLE_REWARD_TYPE,
  BATTLE_TYPE,
  CONTEST_TYPE,
  SEARCH_STATUS,
} from '@app/protocol/lobby/vocabulary';
import type { RootState } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { DOT_STRING } from '@app/ui/amounts';

/** Whether the player's search runs, and whether it is for this battle. */
export function searchOn({ gameSearch }: RootState, battleId: number) {
  const searchActive = gameSearch.status === SEARCH_STATUS.SEARCHING;
  const templateId = gameSearch.gameState.battleTemplate?.templateId;
  return {
    searchActive,
    searchActiveOnCurrentTemplate: searchActive && String(templateId) === String(battleId),
  };
}

/** Of a battle and a contest, what their cards and buttons need to tell them apart. */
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

/** A free battle that today's free games, or those of all days, no longer cover. */
export function isFreeLimitReached(tile: Battle): boolean {
  const { entryValue, freeBattleGlobalLimitExpired, freeBattlesRemaining } = tile;
  return entryValue === 0 && (freeBattleGlobalLimitExpired || freeBattlesRemaining === 0);
}

/** Of how many players how many win something. */
export const seatsLine = ({ numberOfPlayers, winnerCount }: Battle): string =>
  `${numberOfPlayers} Player ${DOT_STRING} ${winnerCount} Winner`;

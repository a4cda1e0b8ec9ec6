import type { BattlePlayer } from '@app/protocol/lobby/lobbySchema';
import { RematchState } from '@app/protocol/lobby/vocabulary';

/** Separates the current user from the opponents. `forRematch` omits unavailable opponents. */
export function getUsersInfo(
  players: readonly BattlePlayer[] | undefined,
  selfUserId: number | undefined,
  forRematch = false,
): { currentUser?: BattlePlayer; opponents: BattlePlayer[] } {
  const isSelf = ({ userId }: BattlePlayer) => userId === selfUserId;
  const others = players?.filter((player) => !isSelf(player)) ?? [];
  return {
    currentUser: players?.findLast(isSelf),
    opponents: forRematch
      ? others.filter(({ rematchState }) => rematchState !== RematchState.UNAVAILABLE)
      : others,
  };
}

/** Shuffles the list in place (Fisher-Yates). */
export function getShuffledArray<T>(list: T[]): T[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [list[i], list[j]] = [list[j] as T, list[i] as T];
  }
  return list;
}

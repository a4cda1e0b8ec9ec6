import { lobbyImages, type PictureSource, userProfileImages } from '@app/assets/images';
import { getTournamentDetails, type LB_DETAIL_SOURCE } from '@app/server/leagues';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { isHomeUser } from '@app/store/homeUser';
import { type RootState, rootStore, useAppSelector } from '@app/store/rootStore';
import type { TournamentInfo } from '@app/store/slices/leaderboardTournament';
import { DataState } from '@platform/core/sentinels';
import { sendAction } from '@platform/core/store';
import { backoffDelay } from '@platform/core/utils/backoffDelay';
import { useEffect, useEffectEvent } from 'react';
import type { League } from './rules';

export type LeagueId = number | string;

const UNKNOWN: League = {};

/** Returns a league from the store, or {} if the store doesn't know it. */
const leagueOf = (
  { leaderboardTournament }: RootState,
  tournamentId: LeagueId | undefined,
): League => leaderboardTournament.tournamentList?.[tournamentId ?? ''] ?? UNKNOWN;

export const readLeague = (tournamentId: LeagueId | undefined): League =>
  leagueOf(rootStore.getState(), tournamentId);

export const useLeague = (tournamentId: LeagueId | undefined): League =>
  useAppSelector((state) => leagueOf(state, tournamentId));

/** Returns whether the league is unknown and loading it has failed. */
export const useIsMissing = (tournamentId: LeagueId): boolean =>
  useAppSelector(
    (state) =>
      leagueOf(state, tournamentId).status === undefined &&
      state.leaderboardTournament.tournamentMeta[tournamentId] === DataState.Error,
  );

/**
 * Loads a league's details, prizes and fees into the store, but not its ranks. `getTournamentDetails`
 * explains `isRepetition`.
 */
export const loadLeagueDetails = (
  tournamentId: LeagueId,
  source: keyof typeof LB_DETAIL_SOURCE,
  isRepetition = false,
): void => void getTournamentDetails({ tournamentId, prizeInfo: true, source, isRepetition });

/**
 * Calls `retry` after growing pauses while the latest request for the league's details has failed. The
 * player may not notice the failure, because the previous details stay on the screen.
 */
export function useDetailsRetry(tournamentId: LeagueId, retry: () => void): void {
  const failures = useAppSelector(
    ({ leaderboardTournament }) => leaderboardTournament.failures[tournamentId] ?? 0,
  );
  const retryFailed = useEffectEvent(retry);
  useEffect(() => {
    if (failures === 0) {
      return undefined;
    }
    const timer = setTimeout(() => retryFailed(), backoffDelay(failures));
    return () => clearTimeout(timer);
  }, [failures]);
}

/** Replaces the given fields of a league in the store. */
export function updateTournamentInfo(tournamentInfo?: Partial<TournamentInfo>): void {
  const { tournamentId } = tournamentInfo ?? {};
  if (tournamentId) {
    sendAction(LOBBY_ACTIONS.UPDATE_LB_TOURNAMENT_DETAIL, { tournamentId, tournamentInfo });
  }
}

/** Returns the player's own profile image. Other players get a stock image, chosen by their id. */
export function getRandomProfile(userId: number | string): PictureSource {
  if (isHomeUser(userId)) {
    const { profileImage } = rootStore.getState().profileStore;
    return profileImage ? { uri: profileImage } : lobbyImages.fallbackProfileImage;
  }
  return (
    userProfileImages[Number(userId) % userProfileImages.length] ?? lobbyImages.fallbackProfileImage
  );
}

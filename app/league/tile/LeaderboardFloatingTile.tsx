import { useIsTileHidden } from '@app/navigation/restrictedRoutes';
import type { LeaderboardInfo } from '@app/protocol/lobby/lobbySchema';
import { LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import { getTournamentDetails, LB_DETAIL_SOURCE } from '@app/server/leagues';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useRetry } from '@platform/core/useRetry';
import { FloatingTile } from '@platform/promotions/tile/FloatingTile';
import { platformImages } from '@platform/ui/images';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { readLeague, useLeague } from '../leagues';
import { BUTTON_STATE, buttonStateOf, type League } from '../rules';
import { getActiveLeaderboardDetailFromLeaderboardFloatingTileData as activeLeagueOf } from './activeLeague';
import {
  forgetAnnouncedLeague,
  forgetAnnouncedLeagues,
  useAnnouncedLeagues,
} from './announcements';
import { LeaderboardFloatingItem } from './LeaderboardFloatingItem';

const SIZE = { width: normalize(120), height: normalize(160) };

/**
 * Loads the league's details after each announcement, because the player may have joined again on
 * another phone in the meantime. Returns whether they are loaded.
 */
function useHasCurrentDetails(announced: LeaderboardInfo | undefined): boolean {
  const [loadedFor, setLoadedFor] = useState<LeaderboardInfo>();
  const [attempt, setAttempt] = useState(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies(attempt): requests the details again
  useEffect(() => {
    if (!announced) {
      return undefined;
    }
    let isNeeded = true;
    const { tournamentId } = announced;
    const source = LB_DETAIL_SOURCE.FLOATING_TILE;
    void getTournamentDetails({ tournamentId, source }).then((isLoaded) => {
      if (isLoaded && isNeeded) {
        setLoadedFor(announced);
      }
    });
    return () => {
      isNeeded = false;
    };
  }, [announced, attempt]);
  const isLoaded = announced !== undefined && loadedFor === announced;
  // The tile may be the player's only way back to a paid league.
  useRetry(announced !== undefined && !isLoaded, () => setAttempt((count) => count + 1));
  return isLoaded;
}

/**
 * Whether the player has paid for games that can be played now. The tile may be the only way to them, so
 * it comes before offers.
 */
const canPlay = (league: League) => buttonStateOf(league) === BUTTON_STATE.PLAY;

/**
 * Floating tile for a league that the server has announced. When the league is over or cancelled, or
 * the player has no games left in it, the next announced league follows. A press on the tile or on its
 * close button removes all of them.
 */
export default function LeaderboardFloatingTile() {
  const leagues = useAnnouncedLeagues();
  const [selected, setSelected] = useState<number>();
  const isHeldBack = useIsTileHidden();
  const league = useLeague(selected);
  const { status, matchesLeft } = league;

  // Selects again when the player returns to the lobby, because the league may have ended.
  useEffect(() => {
    if (!isHeldBack) {
      const playable = Object.entries(leagues).filter(([id]) => canPlay(readLeague(id)));
      setSelected(activeLeagueOf(Object.fromEntries(playable)) ?? activeLeagueOf(leagues));
    }
  }, [leagues, isHeldBack]);

  const details = selected === undefined ? undefined : leagues[selected];
  const isCurrent = useHasCurrentDetails(details);
  const isOver = status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_CANCELED || matchesLeft === 0;
  useEffect(() => {
    if (selected !== undefined && isCurrent && isOver) {
      forgetAnnouncedLeague(selected);
    }
  }, [selected, isCurrent, isOver]);

  return (
    <FloatingTile
      {...SIZE}
      subject={details && status !== undefined && !isOver ? 'league' : undefined}
      hasPriority={canPlay(league)}
      isHeldBack={isHeldBack}
    >
      {(isShown) =>
        isShown &&
        details && (
          <>
            <LeaderboardFloatingItem
              leaderboardDetail={details}
              onLeaderboardTimerEnd={() => forgetAnnouncedLeague(details.tournamentId)}
              clearLeaderboardFloatingTileData={forgetAnnouncedLeagues}
            />
            <TouchableView
              accessibilityLabel="Close league"
              hitSlop={8}
              onPress={forgetAnnouncedLeagues}
              style={styles.close}
            >
              <Image
                source={platformImages.close_white}
                width={normalize(10)}
                height={normalize(10)}
              />
            </TouchableView>
          </>
        )
      }
    </FloatingTile>
  );
}

const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    top: -normalize(5),
    left: -normalize(5),
    width: normalize(20),
    height: normalize(20),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: normalize(10),
    borderColor: COLORS.White,
    backgroundColor: COLORS.Black,
  },
});

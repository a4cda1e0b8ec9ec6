import { useIsTileHidden } from '@app/navigation/restrictedRoutes';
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
import { useLeague } from '../leagues';
import { getActiveLeaderboardDetailFromLeaderboardFloatingTileData as activeLeagueOf } from './activeLeague';
import {
  forgetAnnouncedLeague,
  forgetAnnouncedLeagues,
  useAnnouncedLeagues,
} from './announcements';
import { LeaderboardFloatingItem } from './LeaderboardFloatingItem';

const SIZE = { width: normalize(120), height: normalize(160) };

function loadDetails(tournamentId: number | undefined): void {
  if (tournamentId !== undefined) {
    void getTournamentDetails({ tournamentId, source: LB_DETAIL_SOURCE.FLOATING_TILE });
  }
}

/**
 * Floating tile for a league that the server has announced. When the league is over or cancelled, or
 * the player has no games left in it, the next announced league follows. A press on the tile or on its
 * close button removes all of them.
 */
export default function LeaderboardFloatingTile() {
  const leagues = useAnnouncedLeagues();
  const [selected, setSelected] = useState<number>();
  const isHeldBack = useIsTileHidden();
  const { status, matchesLeft } = useLeague(selected);

  // Selects again when the player returns to the lobby, because the league may have ended.
  useEffect(() => {
    if (!isHeldBack) {
      setSelected(activeLeagueOf(leagues));
    }
  }, [leagues, isHeldBack]);

  useEffect(() => loadDetails(selected), [selected]);
  // The tile appears only with the details, and may be the player's only way back to a paid league.
  useRetry(status === undefined, () => loadDetails(selected));

  const isOver = status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_CANCELED || matchesLeft === 0;
  useEffect(() => {
    if (selected !== undefined && isOver) {
      forgetAnnouncedLeague(selected);
    }
  }, [selected, isOver]);

  const details = selected === undefined ? undefined : leagues[selected];
  return (
    <FloatingTile
      {...SIZE}
      subject={details && status !== undefined ? 'league' : undefined}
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

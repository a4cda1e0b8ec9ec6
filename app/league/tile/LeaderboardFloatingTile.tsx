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
import { useEffect, useReducer, useState } from 'react';
import { StyleSheet } from 'react-native';
import { readLeague, useDetailsRetry, useLeague } from '../leagues';
import { BUTTON_STATE, buttonStateOf, type League, matchesLeftOf } from '../rules';
import { getActiveLeaderboardDetailFromLeaderboardFloatingTileData as activeLeagueOf } from './activeLeague';
import {
  forgetAnnouncedLeague,
  forgetAnnouncedLeagues,
  useAnnouncedLeagues,
} from './announcements';
import { LeaderboardFloatingItem } from './LeaderboardFloatingItem';

const SIZE = { width: normalize(120), height: normalize(160) };

const isOver = ({ status, matchesLeft }: League) =>
  status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_CANCELED || matchesLeft === 0;

interface AnnouncedLeagueProps {
  announced: LeaderboardInfo;
  /** Called when the details have arrived after an announcement. */
  onLoad: () => void;
}

/**
 * Loads the league's details after each announcement, because the player may have joined again on
 * another phone in the meantime. Then forgets the league if it is over. Renders nothing.
 */
function AnnouncedLeague({ announced, onLoad }: AnnouncedLeagueProps) {
  const { tournamentId } = announced;
  const [loadedFor, setLoadedFor] = useState<LeaderboardInfo>();
  const [attempt, retry] = useReducer((count: number) => count + 1, 0);
  // biome-ignore lint/correctness/useExhaustiveDependencies(attempt): requests the details again
  useEffect(() => {
    let isNeeded = true;
    const source = LB_DETAIL_SOURCE.FLOATING_TILE;
    void getTournamentDetails({ tournamentId, source }).then((isLoaded) => {
      if (isLoaded && isNeeded) {
        setLoadedFor(announced);
      }
    });
    return () => {
      isNeeded = false;
    };
  }, [announced, tournamentId, attempt]);
  const isLoaded = loadedFor === announced;
  // The tile may be the player's only way back to a paid league.
  useRetry(!isLoaded, retry);
  useDetailsRetry(tournamentId, retry);

  const isForgotten = isOver(useLeague(tournamentId)) && isLoaded;
  useEffect(() => {
    if (isForgotten) {
      forgetAnnouncedLeague(tournamentId);
    }
  }, [isForgotten, tournamentId]);
  useEffect(() => {
    if (isLoaded) {
      onLoad();
    }
  }, [isLoaded, onLoad]);
  return null;
}

/**
 * Whether the player has paid for games that can be played now. The tile may be the only way to them, so
 * it comes before offers.
 */
const canPlay = (league: League) => buttonStateOf(league) === BUTTON_STATE.PLAY;

/** Returns the league's name, and the number of games that the player has paid for and not played. */
function spokenText(name: string | undefined, league: League): string {
  const title = name || 'League';
  const state = buttonStateOf(league);
  const left = matchesLeftOf(league);
  return left && (state === BUTTON_STATE.PLAY || state === BUTTON_STATE.JOINED)
    ? `${title}: ${left} ${left === 1 ? 'game' : 'games'} left to play`
    : title;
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
  const league = useLeague(selected);

  const [loadCount, countLoad] = useReducer((count: number) => count + 1, 0);
  // Selects again when the player returns to the lobby, because the league may have ended, and when
  // details arrive, because they tell whether the player has paid for games.
  // biome-ignore lint/correctness/useExhaustiveDependencies(loadCount): see above
  useEffect(() => {
    if (!isHeldBack) {
      const playable = Object.entries(leagues).filter(([id]) => canPlay(readLeague(id)));
      setSelected(activeLeagueOf(Object.fromEntries(playable)) ?? activeLeagueOf(leagues));
    }
  }, [leagues, isHeldBack, loadCount]);

  const details = selected === undefined ? undefined : leagues[selected];
  const isReady = details && league.status !== undefined && !isOver(league);
  const label = spokenText(details?.desc?.name, league);

  return (
    <>
      {Object.values(leagues).map((announced) => (
        <AnnouncedLeague key={announced.tournamentId} announced={announced} onLoad={countLoad} />
      ))}
      <FloatingTile
        {...SIZE}
        subject={isReady ? 'league' : undefined}
        hasPriority={canPlay(league)}
        isHeldBack={isHeldBack}
        announcement={isReady ? label : undefined}
      >
        {(isShown) =>
          isShown &&
          details && (
            <>
              <LeaderboardFloatingItem
                leaderboardDetail={details}
                label={label}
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
    </>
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

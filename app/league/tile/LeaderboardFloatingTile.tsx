import { useRestrictedRoutesHook } from '@app/navigation/restrictedRoutes';
import { LEADERBOARD_TOURNAMENT_STATE } from '@app/protocol/lobby/vocabulary';
import { getTournamentDetails, LB_DETAIL_SOURCE } from '@app/server/leagues';
import { Image } from '@app/ui/Image';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize, portraitWidth, SCREEN_HEIGHT } from '@platform/core/screen';
import { MovableView } from '@platform/promotions/MovableView';
import { platformImages } from '@platform/ui/images';
import { PopupWrap } from '@platform/ui/popups';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { useLeague } from '../leagues';
import { useSpring } from '../motion';
import {
  getActiveLeaderboardDetailFromLeaderboardFloatingTileData as activeLeagueOf,
  type TileData,
} from './activeLeague';
import { LeaderboardFloatingItem } from './LeaderboardFloatingItem';

const CARD_WIDTH = normalize(120);
const CARD_HEIGHT = normalize(160);
const MARGIN = normalize(8);
const TAB_BAR = normalize(60);

const NOTHING: TileData = {};

/** The league that the server points at floats above the screens for as long as it offers something. */
export default function LeaderboardFloatingTile() {
  const [data, setData] = useState(NOTHING);
  const [selected, setSelected] = useState<number>();
  const { isInRestrictedRoute } = useRestrictedRoutesHook('NOTIFS');
  const { status, matchesLeft } = useLeague(selected);
  const clear = useCallback(() => setData(NOTHING), []);

  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.LEADERBOARD_FLOATING_TILE, (leagues) => {
        const news = Object.fromEntries(leagues.map((league) => [league.tournamentId, league]));
        setData((known) => ({ ...known, ...news }));
      }),
    [],
  );

  // Back from a game the league may be over.
  useEffect(() => {
    if (!isInRestrictedRoute) {
      setSelected(activeLeagueOf(data));
    }
  }, [data, isInRestrictedRoute]);

  useEffect(() => {
    if (selected !== undefined) {
      void getTournamentDetails({ tournamentId: selected, source: LB_DETAIL_SOURCE.FLOATING_TILE });
    }
  }, [selected]);

  const isOver = status === LEADERBOARD_TOURNAMENT_STATE.LEADERBOARD_CANCELED || matchesLeft === 0;
  useEffect(() => {
    if (selected !== undefined && isOver) {
      clear();
    }
  }, [selected, isOver, clear]);

  const details = selected === undefined ? undefined : data[selected];
  if (!details || status === undefined || isInRestrictedRoute) {
    return null;
  }
  return (
    <PopupWrap priority={-1}>
      <MovableView
        x={portraitWidth - CARD_WIDTH - MARGIN}
        y={SCREEN_HEIGHT - CARD_HEIGHT - TAB_BAR - MARGIN}
        maxX={portraitWidth - CARD_WIDTH}
        maxY={SCREEN_HEIGHT - CARD_HEIGHT}
      >
        <SlidingIn>
          <LeaderboardFloatingItem
            leaderboardDetail={details}
            onLeaderboardTimerEnd={clear}
            clearLeaderboardFloatingTileData={clear}
          />
          <TouchableView
            accessibilityLabel="Close league"
            hitSlop={8}
            onPress={clear}
            style={styles.close}
          >
            <Image
              source={platformImages.close_white}
              width={normalize(10)}
              height={normalize(10)}
            />
          </TouchableView>
        </SlidingIn>
      </MovableView>
    </PopupWrap>
  );
}

function SlidingIn({ children }: { children: ReactNode }) {
  const translateX = useSpring(0, { from: CARD_WIDTH + MARGIN, stiffness: 60 });
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}>
      {children}
    </Animated.View>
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

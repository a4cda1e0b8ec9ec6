/*
 * Shows the map of a contest search and connects React with an `IndiaMap`, which owns the player
 * counts, the timers and the movement. Player counts go in through `setPlayerCount`; the resulting
 * counts per state come back through `useStateHolder` and become pointers. Shift and zoom are
 * animated values, so the map moves without new renders.
 */
import searchRadar from '@app/assets/animations/searchRadar.json';
import { lobbyImages } from '@app/assets/images';
import { asyncStorageStore } from '@app/store/asyncStorageStore';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { useStateHolder } from '@device/tools/stateHolder';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { IndiaMap, MAP_WIDTH } from './IndiaMap';
import { Pointer } from './Pointer';
import { eligibleStates, ownStateOf } from './states';

/** Height divided by width. */
const MAP_ASPECT_RATIO = 1.1366459627329193;

/** Map of India with the players of this search. Other players appear in random states. */
export function ContestMap({ playerCount }: { playerCount: number }) {
  const location = useAppSelector(({ authStore }) => authStore.location);
  // Created once per mount, so a location that changes later does not move the own state during a
  // search. `||` also skips an empty state name and then tries the stored location.
  const [map] = useState(() => {
    const ownState = ownStateOf(location?.state || asyncStorageStore.UserLocation?.state);
    return new IndiaMap({ ownState, eligible: eligibleStates() });
  });
  // This effect must stay before the next one. `begin` marks the map as busy, so the count that
  // follows is only stored and gets applied after the opening zoom. In the reverse order, a count
  // above 1 would start a second movement at the same time.
  useEffect(() => {
    map.begin();
    return () => map.stop();
  }, [map]);
  useEffect(() => map.setPlayerCount(playerCount), [map, playerCount]);

  const { counts, isRadarShown } = useStateHolder(map.state);
  // The transform lists the scale before the shifts, so these count in units of the unscaled map:
  // a shift of 50 at scale 3 moves the picture by 150.
  const { x, y, scale } = map.view;
  return (
    <View
      style={styles.window}
      onLayout={({ nativeEvent }) => {
        // A plain field is enough, because nothing is rendered from the height. The next fitting
        // of the map reads it.
        map.height = nativeEvent.layout.height;
      }}
    >
      <Animated.View
        style={[styles.map, { transform: [{ scale }, { translateX: x }, { translateY: y }] }]}
      >
        <Image source={lobbyImages.indianMap} width="100%" height="100%" />
        {Object.entries(counts).map(([state, count]) => (
          <Pointer key={state} state={state} playerCount={count} />
        ))}
      </Animated.View>
      <LinearGradient
        colors={[PALETTE.background, `${PALETTE.background}00`]}
        style={styles.edge}
      />
      {isRadarShown && (
        <View style={styles.radar}>
          <LottieView source={searchRadar} autoPlay loop style={styles.waves} />
        </View>
      )}
    </View>
  );
}

/**
 * The map must be exactly `MAP_WIDTH` wide, since pointer positions and zoom are calculated for
 * that width. For 300 units the ratio gives a height of about 341.
 */
const styles = StyleSheet.create({
  window: { height: '90%', alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  map: { width: MAP_WIDTH, height: MAP_WIDTH * MAP_ASPECT_RATIO },
  // Fades out the upper edge of the enlarged map. The footer hides the lower one.
  edge: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: normalize(56),
    pointerEvents: 'none',
  },
  radar: {
    position: 'absolute',
    top: 0,
    width: '100%',
    height: '85%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  waves: { width: normalize(600), height: normalize(600) },
});

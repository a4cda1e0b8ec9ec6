/*
 * Places a card or an empty place in each quadrant of the board. The store tells who sits where
 * and which colour the home player has; the positions come from the board's measurements. A card
 * gets only ids, colour and position, and its parts select the rest from the store themselves.
 */
import { GAME_TABLE } from '@app/config/constants';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { StyleSheet, View } from 'react-native';
import { profileColorOrder } from '../vocabulary';
import { GameProfileCard } from './GameProfileCard';
import {
  gameTableProfileViewType,
  getProfilePositioning,
  type QuadrantNumber,
} from './quadrantLayout';
import { QUADRANTS } from './seating';

/** The players' cards in the four quadrants. Quadrants without a player show an empty ring. */
export function Profile() {
  const homeColor = useAppSelector(({ gameTable }) => gameTable.homeColor);
  const players = useShallowSelector(({ gameTable }) => gameTable.quadPlayerMap);
  // Without the home colour, the colours of the other quadrants can't be looked up.
  if (!homeColor) {
    return null;
  }
  // Calculated on each render from plain variables. With cells 20 wide, quadrant 3 starts 9 * 20 =
  // 180 to the right of quadrant 2.
  const corners = getProfilePositioning();
  return (
    <View style={styles.layer}>
      {QUADRANTS.map((quadrant) => {
        // The key is the quadrant, so another player in the same quadrant gets the card that is
        // already mounted, with a new `playerId`. Effects inside the card must therefore depend on
        // that id.
        const playerId = players[quadrant];
        return playerId === undefined ? (
          <EmptyProfile key={quadrant} {...corners[quadrant]} quad={quadrant} />
        ) : (
          <GameProfileCard
            key={quadrant}
            {...corners[quadrant]}
            quad={quadrant}
            quadColor={profileColorOrder[homeColor]?.[quadrant - 1] ?? homeColor}
            playerId={playerId}
          />
        );
      })}
    </View>
  );
}

/**
 * Only quadrants 2 and 4 have an `emptyProfile` style. In 1 and 3 the inner view has no style and
 * draws nothing.
 */
function EmptyProfile({ top, left, quad }: { top: number; left: number; quad: QuadrantNumber }) {
  return (
    <View style={[styles.place, { top, left }]}>
      <View style={gameTableProfileViewType[quad].emptyProfile} />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, zIndex: 14 },
  place: {
    position: 'absolute',
    width: GAME_TABLE.PROFILE_CONTAINER_WIDTH,
    height: GAME_TABLE.PROFILE_CONTAINER_WIDTH,
    pointerEvents: 'none',
  },
});

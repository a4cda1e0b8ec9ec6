/*
 * Draws the progress of an entry as a row of markers painted over a line. Both counts go to
 * `gameMarkers`, which decides the state of each game and whether it shrinks to a dot, while
 * `markerGap` narrows the spaces as the number of games grows. What remains here is drawing: small
 * markers become plain dots, the others go through `Marker`.
 */
import { lobbyImages } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type GameMarker, gameMarkers, markerGap } from './gameMarkers';

interface Props {
  totalCount?: number;
  completedCount?: number;
}

/** Shows the games of an entry as markers on a dashed line. Finished games have a tick. */
export const UserMatchCount = memo(function UserMatchCount({
  totalCount = 0,
  completedCount = 0,
}: Props) {
  // The line comes first so that the markers cover it. With 8 games and 3 finished, game 1 is a
  // dot, 2 and 3 have ticks, 4 is active, 5 is a paler number and 6 to 8 are pale dots. Without
  // games only the line is left.
  return (
    <View accessibilityLabel={`${completedCount} of ${totalCount} games played`}>
      <View style={styles.line} />
      <Row gap={normalize(markerGap(totalCount))} contentGravity="center">
        {gameMarkers(totalCount, completedCount).map((marker) =>
          marker.isSmall ? (
            <View
              key={marker.number}
              style={[styles.dot, marker.state !== 'ticked' && styles.pale]}
            />
          ) : (
            <Marker key={marker.number} {...marker} />
          ),
        )}
      </Row>
    </View>
  );
});

function Marker({ number, state }: GameMarker) {
  if (state === 'ticked') {
    return (
      <View style={styles.disc}>
        <Image source={lobbyImages.roundTick} width={normalize(14)} height={normalize(14)} />
      </View>
    );
  }
  const isActive = state === 'active';
  return (
    <View style={styles.disc}>
      <View style={[styles.ring, { borderColor: isActive ? COLORS.Black3 : COLORS.Black2 }]}>
        <Text fontSize={9} color={isActive ? COLORS.Black : COLORS.Black5}>
          {number}
        </Text>
      </View>
    </View>
  );
}

/**
 * The tick and the ring are 14 wide in a disc of 12, so they stick out by 1 on each side, while
 * the row spaces the markers by the disc.
 */
const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    top: '50%',
    left: normalize(2),
    right: normalize(2),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.Black,
    // Not a transparent colour, because Android draws dashes only in opaque colours.
    opacity: 0.3,
  },
  disc: {
    width: normalize(12),
    height: normalize(12),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: normalize(6),
    backgroundColor: COLORS.White,
  },
  ring: {
    width: normalize(14),
    height: normalize(14),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: normalize(7),
    backgroundColor: COLORS.White,
  },
  dot: {
    width: normalize(4),
    height: normalize(4),
    borderRadius: normalize(2),
    backgroundColor: COLORS.Green4,
  },
  pale: { opacity: 0.5 },
});

/*
 * Draws the square seats of the search screen, each pinned to a corner of its parent. An
 * opponent's seat rolls through profile images until `isFilled` is true and then plays a ready
 * animation once. The player's own seat sits at the bottom left with picture and name. Both kinds
 * take their size from the cell width of the game table.
 */
import avatarRoll from '@app/assets/animations/avatarRoll.json';
import playerReady from '@app/assets/animations/playerReady.json';
import { lobbyImages } from '@app/assets/images';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import type { AnimationHandle } from '@device/views/animationPlayer';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/**
 * `satisfies` checks the styles but keeps the four literal keys, which `SeatProps` uses as the
 * type of `corner`. The keys must begin with "top" or "bottom", because `Seat` derives its layout
 * from that prefix.
 */
const CORNERS = {
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
} satisfies Record<string, ViewStyle>;

interface SeatProps {
  label: string;
  corner: keyof typeof CORNERS;
  isFilled: boolean;
  firstImage?: number;
}

/** Seat of an opponent. Shows whether it is taken, but not by whom. */
export function Seat({ label, corner, isFilled, firstImage }: SeatProps) {
  // Upper seats put the label before the picture and lower seats after it, so the label is on the
  // outer side in both cases.
  const isTop = corner.startsWith('top');
  const text = (
    <Text fontSize={12} weight="medium" color={COLORS.White7}>
      {label}
    </Text>
  );
  return (
    <View
      accessible
      accessibilityLabel={`${label}: ${isFilled ? 'ready' : 'searching'}`}
      style={[styles.seat, isTop ? styles.top : styles.bottom, seatSize(), CORNERS[corner]]}
    >
      {isTop && text}
      {isFilled ? (
        <LottieView source={playerReady} autoPlay loop={false} style={styles.picture} />
      ) : (
        <RollingProfileImages first={firstImage} />
      )}
      {!isTop && text}
    </View>
  );
}

/**
 * Image number 2 therefore starts at frame 2 * 34 = 68. The value has to agree with the frames in
 * `avatarRoll`.
 */
const FRAMES_PER_IMAGE = 34;

/** Rolls through profile images until the seat is taken. `first` is the image to start with. */
function RollingProfileImages({ first = 0 }: { first?: number }) {
  const player = useRef<AnimationHandle>(null);
  // Playback starts here instead of through `autoPlay`, because it has to begin at a chosen frame.
  // It runs to `op`, the end frame stored in the Lottie file, and starts anew if `first` changes.
  useEffect(() => {
    player.current?.play(first * FRAMES_PER_IMAGE, avatarRoll.op);
  }, [first]);
  return (
    <LottieView
      handle={player}
      source={avatarRoll}
      loop={false}
      loopFromFrame={0}
      style={styles.picture}
    />
  );
}

/**
 * Without a name the label is just "You", otherwise the name followed by " (You)". A missing, null
 * or empty picture leaves only the fallback image.
 */
export function OwnSeat({ name, picture }: { name?: string; picture?: string | null }) {
  const label = { fontSize: 12, weight: 'semibold' } as const;
  return (
    <View style={[styles.seat, styles.bottom, seatSize(), CORNERS.bottomLeft]}>
      <View style={styles.own}>
        <Image
          source={picture ? { uri: picture } : undefined}
          fallback={lobbyImages.fallbackProfileImage}
          width={normalize(60)}
          height={normalize(60)}
          borderRadius={normalize(30)}
        />
      </View>
      <View style={styles.ownLabel}>
        {name !== undefined && (
          <Text {...label} numberOfLines={1} style={styles.name}>
            {name}
          </Text>
        )}
        <Text {...label} style={styles.you}>
          {name === undefined ? 'You' : ' (You)'}
        </Text>
      </View>
    </View>
  );
}

/**
 * A function, because `StyleSheet.create` below runs once on loading, whereas the cell width has
 * to be read at each render.
 */
const seatSize = (): ViewStyle => ({
  width: gameTableVariables.CellWidth * 6,
  height: gameTableVariables.CellWidth * 6,
});

/**
 * The own picture measures 60 + 2 * 2 padding + 2 * 2 border = 68 units, the same as `picture`.
 * The radius of 34 is half of that, which makes its frame a circle.
 */
const styles = StyleSheet.create({
  seat: {
    position: 'absolute',
    alignItems: 'center',
    gap: normalize(4),
    paddingVertical: normalize(14),
    paddingHorizontal: normalize(8),
  },
  top: { justifyContent: 'flex-start' },
  bottom: { justifyContent: 'flex-end' },
  picture: { width: normalize(68), height: normalize(68) },
  own: {
    padding: normalize(2),
    borderRadius: normalize(34),
    borderWidth: normalize(2),
    borderColor: COLORS.White,
  },
  ownLabel: { flexDirection: 'row', maxWidth: '100%' },
  // Shortens a long name, so that "(You)" stays visible.
  name: { flexShrink: 1 },
  you: { flexShrink: 0 },
});

import { lottieUrl } from '@app/assets/animations';
import { lobbyImages } from '@app/assets/images';
import { tablePictures } from '@app/gametable/screen/tablePictures';
import { gameTableVariables } from '@app/gametable/state/gameTableVariables';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import type { AnimationHandle } from '@device/animationPlayer';
import { normalize } from '@platform/core/screen';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { RadialGradient, Rect, Stop } from 'react-native-svg';
import { getShuffledArray, getUsersInfo } from './players';

const CORNERS = {
  topLeft: { top: 0, left: 0 },
  topRight: { top: 0, right: 0 },
  bottomLeft: { bottom: 0, left: 0 },
  bottomRight: { bottom: 0, right: 0 },
} satisfies Record<string, ViewStyle>;

/** The seats of the board, filling as the server finds players. */
export function BattleView({ battleId }: { battleId: string | number }) {
  const seats = useAppSelector(({ cashGame }) => cashGame.battles[battleId]?.numberOfPlayers ?? 2);
  const { players, selfUserId } = useAppSelector(({ gameSearch }) => gameSearch.gameState);
  const { profileImage, displayName } = useAppSelector(({ profileStore }) => profileStore);
  // Nobody can tell from the seat who came first.
  const [order] = useState(() => getShuffledArray([1, 2, 3]));
  const { currentUser, opponents } = getUsersInfo(players, selfUserId, true);
  const ownPicture = profileImage ?? currentUser?.profileUrl;
  const size = gameTableVariables.GameBoardWidth;
  const isFilled = (seat: number) => opponents.length >= (order[seat] ?? 0);

  return (
    <View style={styles.space}>
      <PreloadedPictures pictures={tablePictures} />
      <View style={{ width: size, height: size }}>
        <Glow size={size} />
        <Image source={lobbyImages.matchMaking} width={size} height={size} />
        {seats > 2 ? (
          <>
            <OwnSeat picture={ownPicture} />
            <Seat label="Player-1" corner="topLeft" isFilled={isFilled(0)} />
            <Seat label="Player-2" corner="topRight" isFilled={isFilled(1)} firstFace={1} />
            <Seat label="Player-3" corner="bottomRight" isFilled={isFilled(2)} firstFace={2} />
          </>
        ) : (
          <>
            <OwnSeat name={displayName} picture={ownPicture} />
            <Seat label="Opponent" corner="topRight" isFilled={Boolean(opponents[0]?.profileUrl)} />
          </>
        )}
      </View>
    </View>
  );
}

/** The lamp's light reaches beyond the board. */
function Glow({ size }: { size: number }) {
  const rim = size * 0.2;
  const box = size + 2 * rim;
  return (
    <Svg width={box} height={box} style={[styles.glow, { top: -rim, left: -rim }]}>
      <RadialGradient id="glow">
        <Stop offset="0.7" stopColor="#3B2170" stopOpacity="0.3" />
        <Stop offset="1" stopColor="#3B2170" stopOpacity="0" />
      </RadialGradient>
      <Rect width="100%" height="100%" fill="url(#glow)" />
    </Svg>
  );
}

interface SeatProps {
  label: string;
  corner: keyof typeof CORNERS;
  isFilled: boolean;
  firstFace?: number;
}

function Seat({ label, corner, isFilled, firstFace }: SeatProps) {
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
        <LottieView source={lottieUrl.playerReady} autoPlay loop={false} style={styles.picture} />
      ) : (
        <RollingFaces first={firstFace} />
      )}
      {!isTop && text}
    </View>
  );
}

const FRAMES_PER_FACE = 34;

/** Who might come. Seats side by side start with different faces. */
function RollingFaces({ first = 0 }: { first?: number }) {
  const player = useRef<AnimationHandle>(null);
  useEffect(() => {
    player.current?.play(first * FRAMES_PER_FACE, lottieUrl.avatarRoll.op);
  }, [first]);
  return (
    <LottieView
      handle={player}
      source={lottieUrl.avatarRoll}
      loop={false}
      loopFromFrame={0}
      style={styles.picture}
    />
  );
}

function OwnSeat({ name, picture }: { name?: string; picture?: string | null }) {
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
        <Text {...label} style={styles.you}>{name === undefined ? 'You' : ' (You)'}</Text>
      </View>
    </View>
  );
}

const seatSize = (): ViewStyle => ({
  width: gameTableVariables.CellWidth * 6,
  height: gameTableVariables.CellWidth * 6,
});

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', pointerEvents: 'none' },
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
  // A long name gives way to what follows it.
  name: { flexShrink: 1 },
  you: { flexShrink: 0 },
});

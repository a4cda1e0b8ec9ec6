import { lobbyImages } from '@app/assets/images';
import { tablePictures } from '@app/gametable/screen/tablePictures';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { RadialGradient, Rect, Stop } from 'react-native-svg';
import { getShuffledArray, getUsersInfo } from './players';
import { OwnSeat, Seat } from './Seat';

/** Board with a seat for each player. The seats fill while the server finds opponents. */
export function BattleView({ battleId }: { battleId: string | number }) {
  const seats = useAppSelector(({ cashGame, gameSearch }) => {
    const { numberOfPlayers } = gameSearch.gameState.battleTemplate ?? {};
    return cashGame.battles[battleId]?.numberOfPlayers || numberOfPlayers || 2;
  });
  const { players, selfUserId } = useAppSelector(({ gameSearch }) => gameSearch.gameState);
  const { profileImage, displayName } = useAppSelector(({ profileStore }) => profileStore);
  // Random order in which the seats fill.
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
            <Seat label="Player-2" corner="topRight" isFilled={isFilled(1)} firstImage={1} />
            <Seat label="Player-3" corner="bottomRight" isFilled={isFilled(2)} firstImage={2} />
          </>
        ) : (
          <>
            <OwnSeat name={displayName} picture={ownPicture} />
            <Seat label="Opponent" corner="topRight" isFilled={opponents.length > 0} />
          </>
        )}
      </View>
    </View>
  );
}

/** Glow behind the board that extends beyond its edges. */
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

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  glow: { position: 'absolute', pointerEvents: 'none' },
});

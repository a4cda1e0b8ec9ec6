/*
 * Cuts two windows out of a second copy of the board's picture, a square for the yard and a circle
 * for the seat, and puts the profile card on top. Both windows are computed in the same
 * coordinates as the board, starting from the corner that the profile layout supplies.
 * `BoardWindow` then shifts the picture so that each window shows exactly the part of the board at
 * its place.
 */
import { useShallowSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { setBoardConfig } from '../../board/GameBoard';
import { GameProfileCard } from '../../player/GameProfileCard';
import { getProfilePositioning } from '../../player/quadrantLayout';

const YARD_CELLS = 6;
/** The ring around the profile image. `outside` is the distance of its centre below the yard. */
const SEAT = { radius: normalize(29), outside: normalize(5.1) };

/**
 * Shows the home player's corner of the board ("yard") and the player's card above the dark layer
 * that covers the table.
 */
export function HomeYard() {
  const { homeColor, playerId } = useShallowSelector(({ gameTable }) => ({
    homeColor: gameTable.homeColor,
    playerId: gameTable.userInfo.playerId ?? 0,
  }));
  const { CellWidth } = gameTableVariables;
  // Index 1 belongs to the same quadrant as `quad={1}` on the card below; the two must change
  // together.
  const corner = getProfilePositioning()[1];
  const side = YARD_CELLS * CellWidth;
  const { radius, outside } = SEAT;
  const yard = { ...corner, width: side, height: side };
  // The circle is centred under the yard. With cells of 20 and a corner at left 0, the side is 120
  // and the centre is at 60. The radius is larger than `outside`, so the circle overlaps the
  // yard's lower edge.
  const seat = {
    left: corner.left + side / 2 - radius,
    top: corner.top + side + outside - radius,
    width: 2 * radius,
    height: 2 * radius,
    borderRadius: radius,
  };
  const picture = setBoardConfig(homeColor).gameBoard;
  // The windows are keyed by their width, so the two widths have to differ.
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} style={StyleSheet.absoluteFill}>
      {[yard, seat].map((window) => (
        <BoardWindow key={window.width} picture={picture} window={window} />
      ))}
      <GameProfileCard {...corner} quad={1} quadColor={homeColor} playerId={playerId} />
    </Animated.View>
  );
}

interface WindowProps {
  picture: ReturnType<typeof setBoardConfig>['gameBoard'];
  window: ViewStyle & { left: number; top: number };
}

function BoardWindow({ picture, window }: WindowProps) {
  const { GameBoardTop, GameBoardLeft, GameBoardWidth, GameBoardHeight } = gameTableVariables;
  // The picture keeps the board's full size and moves against the window: with the board at left
  // 10 and the window at left 130, it starts at -120. The window's hidden overflow cuts off the
  // rest.
  const board = {
    left: GameBoardLeft - window.left,
    top: GameBoardTop - window.top,
    width: GameBoardWidth,
    height: GameBoardHeight,
  };
  return (
    <View style={[styles.window, window]}>
      <Image source={picture} style={[styles.board, board]} />
    </View>
  );
}

const styles = StyleSheet.create({
  window: { position: 'absolute', overflow: 'hidden' },
  board: { position: 'absolute' },
});

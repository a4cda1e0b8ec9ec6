import { boardImports } from '@app/assets/images';
import { HOME_COLOUR } from '@app/protocol/table/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

const IMAGES_BY_COLOUR: Readonly<Record<number, typeof boardImports.blueHome | undefined>> = {
  [HOME_COLOUR.GREEN]: boardImports.greenHome,
  [HOME_COLOUR.YELLOW]: boardImports.yellowHome,
  [HOME_COLOUR.BLUE]: boardImports.blueHome,
  [HOME_COLOUR.RED]: boardImports.redHome,
};

/** Returns the images for the home player's colour, or the blue ones until the colour is known. */
export function setBoardConfig(homeColor: number) {
  return IMAGES_BY_COLOUR[homeColor] ?? boardImports.blueHome;
}

/**
 * There is one board image per colour, so that the home player's corner is always at the bottom
 * left.
 */
export function GameBoard() {
  const homeColor = useAppSelector(({ gameTable }) => gameTable.homeColor);
  const { GameBoardTop, GameBoardHeight } = gameTableVariables;
  return (
    <View style={[styles.board, { top: GameBoardTop, height: GameBoardHeight }]}>
      <Image source={setBoardConfig(homeColor).gameBoard} width="100%" height="100%" />
    </View>
  );
}

const styles = StyleSheet.create({
  board: { position: 'absolute', left: normalize(2), right: normalize(2), pointerEvents: 'none' },
});

/*
 * Draws one tab of the game history. Whether it is selected isn't stored but derived by comparing
 * its own index with the selected one, and this decides the title's weight, its opacity and the
 * bar below it.
 */
import { leaderboardImages, lobbyImages } from '@app/assets/images';
import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

/**
 * Types that aren't listed, such as `YET_TO_PLAY`, have no icon. The sizes are values before
 * `normalize`.
 */
const SIGNS = {
  [USER_GAME_RESULT_TYPE.GAME_PLAYED]: { source: lobbyImages.roundTick, size: 12 },
  [USER_GAME_RESULT_TYPE.PENALTY]: { source: leaderboardImages.penalty, size: 16 },
} as const;

interface Props {
  item: { title: string; type?: number };
  index: number;
  selectedIndex: number;
}

/** Tab such as "Game 2", with an icon for a game that was played or cancelled as a penalty. */
export function GameResultTabItem({ item: { title, type }, index, selectedIndex }: Props) {
  const isSelected = index === selectedIndex;
  // The cast hides that `type` can be missing or unlisted. The lookup then gives undefined, so the
  // check of `sign` below is needed.
  const sign = SIGNS[type as keyof typeof SIGNS];
  return (
    <View style={styles.tab}>
      <Row gap={normalize(6)} style={!isSelected && styles.dim}>
        <Text fontSize={14} weight={isSelected ? 'semibold' : 'regular'}>
          {title}
        </Text>
        {sign && (
          <Image source={sign.source} width={normalize(sign.size)} height={normalize(sign.size)} />
        )}
      </Row>
      {isSelected && <View style={styles.bar} />}
    </View>
  );
}

/**
 * The bar is positioned absolutely, so selecting a tab doesn't shift its title.
 */
const styles = StyleSheet.create({
  tab: { height: normalize(40), justifyContent: 'center' },
  dim: { opacity: 0.5 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: normalize(3),
    backgroundColor: COLORS.White,
  },
});

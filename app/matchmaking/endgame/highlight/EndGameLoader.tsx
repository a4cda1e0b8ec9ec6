/*
 * Fills its parent with a looping animation and a line of text under it, for the time in which the
 * result of the game is still being fetched.
 */
import vdLoaderNew from '@app/assets/animations/vdLoaderNew.json';
import { endGameImports } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

export function EndGameLoader() {
  return (
    <View style={styles.column}>
      <Image source={endGameImports.maskGroup} resizeMode="cover" style={styles.backdrop} />
      <LottieView source={vdLoaderNew} loop style={styles.loader} />
      <Text fontSize={15} weight="medium" color={COLORS.White8}>
        Fetching your Game Result...
      </Text>
    </View>
  );
}

/**
 * The backdrop is absolute, so only the animation and the text count for the centring. It starts
 * 60 units above the top edge, which leaves 140 of its 200 units in view.
 */
const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  backdrop: {
    position: 'absolute',
    top: -normalize(60),
    width: SCREEN_WIDTH,
    height: normalize(200),
  },
  loader: { width: normalize(200), height: normalize(200) },
});

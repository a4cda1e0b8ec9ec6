/*
 * Draws the top image of the contest introduction and runs its entrance once after mounting. Two
 * animated values drive it: `title` moves and fades in the text, and `veil` fades in the play
 * button with its dark gradient. They run one after the other, while the Lottie animation plays by
 * itself.
 */
import raraZorvakModal from '@app/assets/animations/raraZorvakModal.json';
import { lobbyImages } from '@app/assets/images';
import { sheetEdge } from '@app/ui/dialogs/sheetEdge';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

const DELAY_MS = 250;
/**
 * Length of each of the two steps. With the delay of 250 ms, the title runs from 250 to 750 ms and
 * the veil from 750 to 1250 ms.
 */
const FADE_MS = 500;

interface Props {
  /** Starts the video. If it is missing, there is no play button. */
  onPress?: () => void;
}

/** Image in the introduction to contests. The title slides in, then the play button fades in. */
export function ContestThumbnail({ onPress }: Props) {
  // Kept in refs so that a new render continues with the same values instead of starting at 0
  // again.
  const title = useRef(new Animated.Value(0)).current;
  const veil = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // The native driver can't animate layout properties. Opacity and transform work, but a width
    // or margin tied to these values would fail.
    const show = { toValue: 1, duration: FADE_MS, useNativeDriver: true };
    const entrance = Animated.sequence([
      Animated.delay(DELAY_MS),
      Animated.timing(title, show),
      Animated.timing(veil, show),
    ]);
    entrance.start();
    // Stops a sequence that is still running when the component unmounts.
    return () => entrance.stop();
  }, [title, veil]);
  // One value drives both the fade and the slide. At 0.5 the title is half opaque and still
  // `normalize(50)` left of its place.
  const translateX = title.interpolate({ inputRange: [0, 1], outputRange: [-normalize(100), 0] });
  return (
    <View style={styles.card}>
      <Animated.View style={{ opacity: title, transform: [{ translateX }] }}>
        <Text fontSize={22} weight="medium">
          Introducing
        </Text>
        <Text fontSize={22} weight="medium">
          RARA ZORVAK
        </Text>
      </Animated.View>
      <LottieView source={raraZorvakModal} autoPlay loop={false} style={styles.art} />
      {onPress && (
        <Animated.View style={[styles.veil, { opacity: veil }]}>
          <LinearGradient
            colors={['transparent', 'rgba(0, 0, 0, 0.5)']}
            start={{ x: 0, y: 0.5 }}
            end={{ x: 1, y: 0.5 }}
            style={styles.centred}
          >
            <TouchableView accessibilityLabel="Play the video" onPress={onPress}>
              <Image source={lobbyImages.playButton} width={normalize(42)} height={normalize(42)} />
            </TouchableView>
          </LinearGradient>
        </Animated.View>
      )}
    </View>
  );
}

/**
 * The top corners are taken from `sheetEdge`, so the border of the card follows the rounding of
 * the sheet. In `veil`, `left` must follow the spread to override its 0. The veil then spans 20%
 * to 100% of the width, which puts the centre of the play button at 60%.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: normalize(24),
    borderWidth: 2,
    borderColor: '#593A87',
    borderTopLeftRadius: sheetEdge.borderTopLeftRadius,
    borderTopRightRadius: sheetEdge.borderTopRightRadius,
    overflow: 'hidden',
  },
  art: { width: normalize(160), height: normalize(160), margin: -normalize(6) },
  // Leaves out the left fifth of the card. This moves the play button to the right, away from the
  // title.
  veil: { ...StyleSheet.absoluteFill, left: '20%' },
  centred: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

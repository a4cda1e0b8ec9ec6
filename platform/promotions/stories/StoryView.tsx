/*
 * Draws the current story's picture and lays two tap zones over it for moving back and forward.
 * The index and both functions come from `StoriesContext`, so a tap changes the state that also
 * drives the progress bars. The zones don't depend on the picture: the player can still move on
 * while it loads or after it has failed.
 */
import { normalize, portraitHeight, portraitWidth } from '@platform/core/screen';
import { COLORS } from '@platform/ui/colors';
import { useImageFailure } from '@platform/ui/useImageFailure';
import { withTiming } from '@platform/ui/withTiming';
import { useContext } from 'react';
import {
  type ImageProps,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
} from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { StoriesContext } from './StoriesContext';

const FADE_IN_MS = 500;

/** Shows the image of the current story. */
export function StoryView({ images }: { images: readonly string[] }) {
  const { currentIndex, gotoNext, gotoPrevious } = useContext(StoriesContext);
  // Undefined if the index is outside the list, for example when the list is empty; then neither
  // the picture nor the tap zones are rendered.
  const image = images[currentIndex];
  return (
    <View style={styles.ground}>
      {image === undefined ? null : (
        <ProgressiveImage
          imageSource={image}
          onClickNext={gotoNext}
          onClickPrevious={gotoPrevious}
          style={styles.picture}
        />
      )}
    </View>
  );
}

/**
 * The URL replaces `source`, and `style` is narrowed to image styles. Other image props are passed
 * on, but those that the component sets itself win, because they come after the spread.
 */
interface ProgressiveImageProps extends Omit<ImageProps, 'source' | 'style'> {
  imageSource: string;
  style?: StyleProp<ImageStyle>;
  onClickNext: () => void;
  onClickPrevious: () => void;
}

/**
 * Image that fades in when it has loaded. A tap on the left or right side opens the previous or
 * next story.
 */
function ProgressiveImage({
  imageSource,
  style,
  onClickNext,
  onClickPrevious,
  ...picture
}: ProgressiveImageProps) {
  const { hasFailed, onError } = useImageFailure(imageSource);
  // The same component instance shows one story after the other, so this value outlives a change
  // of picture. It has to return to 0 when a load starts, or the next picture would appear without
  // a fade.
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <>
      <Animated.Image
        {...picture}
        onError={onError}
        onLoadEnd={() => opacity.set(withTiming(1, { duration: FADE_IN_MS }))}
        onLoadStart={() => opacity.set(0)}
        resizeMode="contain"
        source={imageSource && !hasFailed ? { uri: imageSource } : undefined}
        style={[style, fade]}
      />
      <View style={styles.zones}>
        <Pressable
          accessibilityLabel="Previous story"
          accessibilityRole="button"
          onPress={onClickPrevious}
          style={styles.zone}
        />
        <Pressable
          accessibilityLabel="Next story"
          accessibilityRole="button"
          onPress={onClickNext}
          style={styles.zone}
        />
      </View>
    </>
  );
}

/**
 * Each zone takes 40% of the width, which leaves a strip in the middle that reacts to no tap.
 * `box-none` keeps the row itself from catching touches there.
 */
const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.BG },
  picture: { width: portraitWidth, height: portraitHeight },
  zones: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
  zone: { width: '40%', margin: normalize(6) },
});

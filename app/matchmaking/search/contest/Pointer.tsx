/*
 * Draws a round profile image at the position of a state and lets it drop there once, on mounting,
 * while it shrinks from three times its size.
 */
import { profileImage } from '@app/assets/images';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { positionOf } from './states';

const FALL_MS = 2000;
const SIZE = normalize(12);

interface Props {
  state: string;
  /** Number of players in this state. They share one image. */
  playerCount: number;
}

/** Profile image that drops onto its state on the map. */
export function Pointer({ state, playerCount }: Props) {
  // Chosen in the initialiser, so that the face stays the same when the player count changes.
  const [image] = useState(() => profileImage[Math.floor(Math.random() * profileImage.length)]);
  const [fall] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const drop = Animated.timing(fall, {
      toValue: 1,
      duration: FALL_MS,
      easing: Easing.bounce,
      useNativeDriver: true,
    });
    drop.start();
    return () => drop.stop();
  }, [fall]);
  // States that all players have left stay in the counts with 0. The pointer then remains mounted
  // but hidden, and comes back with the same image and without a second fall.
  if (!playerCount) {
    return null;
  }
  // The scale applies to the shift as well, so the fall starts 3 * 20 = 60 units above the target.
  // The bounce easing makes both values swing back a few times before they settle.
  const scale = fall.interpolate({ inputRange: [0, 1], outputRange: [3, 1] });
  const translateY = fall.interpolate({ inputRange: [0, 1], outputRange: [-normalize(20), 0] });
  const { top, left } = positionOf(state);
  // `top` and `left` place the corner of the image, so this moves the point of the state from the
  // corner to near the centre of the 12 unit wide image.
  const offset = { top: top - normalize(7), left: left - normalize(4) };
  return (
    <Animated.View style={[styles.pointer, offset, { transform: [{ scale }, { translateY }] }]}>
      <Image
        source={image}
        width="100%"
        height="100%"
        borderRadius={SIZE / 2}
        accessibilityLabel={`Player from ${state}`}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  pointer: {
    position: 'absolute',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 1,
    borderColor: '#FFF9EE',
  },
});

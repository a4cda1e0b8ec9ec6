/*
 * Draws the trail of a moving pawn in the pawn's colour, and decides by phone whether there is
 * one. `PawnAnimatedView` passes in its own shared values, so the trail follows the pawn's
 * animation without starting one itself.
 */
import { pawnImageImports } from '@app/assets/images';
import { phone } from '@app/store/phone';
import type { HopKeyframes } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { normalize } from '@platform/core/screen';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { valueAt } from './motion';
import { colourValueOf } from './pictures';

interface Props {
  id: string;
  progress: SharedValue<number>;
  hop: SharedValue<HopKeyframes>;
}

/** False on slow phones: Android 7.1 and older, and all phones by Huawei. */
export function hasHopTrail(): boolean {
  const { deviceSdk, deviceModel } = phone.DeviceInfo;
  // An unset `deviceSdk` of 0 does not count as old: 25 gives true, 26 and 0 give false.
  const isOldAndroid = deviceSdk > 0 && deviceSdk <= 25;
  return !isOldAndroid && deviceModel.toLowerCase() !== 'huawei';
}

/** A fading trail on the cell that a moving pawn has just left. */
export function HopTrail({ id, progress, hop }: Props) {
  // Reads `hop` inside the worklet, so the keyframes of the next move take effect without a
  // render.
  const trail = useAnimatedStyle(() => ({
    opacity: valueAt(progress, hop.get().trailOpacity),
    transform: [
      { translateX: valueAt(progress, hop.get().trailX) },
      { translateY: valueAt(progress, hop.get().trailY) },
    ],
  }));
  return (
    <Animated.View style={[styles.trail, trail]}>
      <Image
        source={pawnImageImports.hopTrail}
        tintColor={colourValueOf(id)}
        style={styles.picture}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  trail: { position: 'absolute', top: normalize(4), left: normalize(4), pointerEvents: 'none' },
  picture: { width: normalize(16), height: normalize(16) },
});

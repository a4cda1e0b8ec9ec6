/*
 * Turns `GAME_ANIMATION` events from the UI event bus into short effects with sound over one cell
 * of the board. The latest event is held in state: its type picks a component from `EFFECTS`, and
 * its cell places a layer at that cell's top left corner. The effect draws itself relative to that
 * corner and calls `onFinished` when it has run to its end, which clears the state and unmounts
 * it. Board sizes are read from `gameTableVariables` during render, without a subscription.
 */
import pawnHome from '@app/assets/animations/pawnHome.json';
import pawnKill from '@app/assets/animations/pawnKill.json';
import { safeZoneImages } from '@app/assets/images';
import { SoundController, SoundType } from '@app/assets/SoundController';
import { Logger } from '@app/connection/battleLog';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { cellCorner } from '@app/store/table/hops';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import type { AnimationDocument } from '@device/views/animationPlayer';
import { EM_UI_EVENTS, type UiEventPayloads, uiEventEmitter } from '@platform/core/eventBus';
import { withTiming } from '@platform/ui/withTiming';
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSequence } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { GAME_ANIMATION_TYPE, LOGS_TYPE } from '../vocabulary';

interface EffectProps {
  onFinished: () => void;
}

/**
 * The sound belongs to mounting. A second event of the same type keeps the component mounted, so
 * the effect moves without its sound being played again.
 */
function useSoundAtStart(sound: SoundType): void {
  useEffect(() => SoundController.getInstance().playSound(sound), [sound]);
}

interface CellAnimationProps extends EffectProps {
  source: AnimationDocument;
  sound: SoundType;
  speed?: number;
  /** Size and position in cell widths, relative to the top left corner of the animated cell. */
  box: Readonly<Record<'width' | 'height' | 'top' | 'left', number>>;
}

function CellAnimation({ source, sound, speed, box, onFinished }: CellAnimationProps) {
  useSoundAtStart(sound);
  const { CellWidth } = gameTableVariables;
  // With a cell width of 20, the box of `PawnHomeAnimation` becomes 40 wide and 100 high, and
  // starts 60 above and 10 to the left of the cell's corner, which centres it horizontally on the
  // cell.
  const position = {
    width: box.width * CellWidth,
    height: box.height * CellWidth,
    top: box.top * CellWidth,
    left: box.left * CellWidth,
  };
  // A playback that is reported as cut does not count as an end: `onFinished` is not called, and
  // the effect stays until another event replaces it or a playback completes.
  return (
    <View style={[styles.effect, position]}>
      <LottieView
        source={source}
        autoPlay
        loop={false}
        speed={speed}
        onAnimationFinish={(isCut) => !isCut && onFinished()}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const PawnHomeAnimation = (props: EffectProps) => (
  <CellAnimation
    {...props}
    source={pawnHome}
    sound={SoundType.PAWN_HOME}
    speed={0.7}
    box={{ width: 2, height: 5, top: -3, left: -0.5 }}
  />
);

const PawnKillAnimation = (props: EffectProps) => (
  <CellAnimation
    {...props}
    source={pawnKill}
    sound={SoundType.PAWN_KILL}
    box={{ width: 1.7, height: 1.7, top: -0.4, left: -0.4 }}
  />
);

function SafeZoneAnimation({ onFinished }: EffectProps) {
  useSoundAtStart(SoundType.SAFE_ZONE);
  const { CellWidth } = gameTableVariables;
  const scale = useSharedValue(0);
  // `GameAnimations` passes a new `onFinished` on each render. The effect event keeps it out of
  // the dependencies below, so a render in mid-pulse does not restart the pulse.
  const finish = useEffectEvent(onFinished);
  useEffect(() => {
    // The image grows from nothing to twice the cell size and shrinks back, one second in all.
    // Only the second half has a callback, as the effect is over only then.
    scale.set(
      withSequence(
        withTiming(2, { duration: 500 }),
        withTiming(0, { duration: 500 }, (finished) => {
          // A cancelled animation arrives here with `finished` false and must not clear the state.
          // The callback is a worklet, so `scheduleOnRN` takes the call back to the thread where
          // React state can be set.
          if (finished) {
            scheduleOnRN(finish);
          }
        }),
      ),
    );
  }, [scale]);
  const pulse = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return (
    <Animated.View style={[styles.effect, pulse, { width: CellWidth, height: CellWidth }]}>
      <Image
        source={safeZoneImages.safeZone}
        resizeMode="cover"
        width={CellWidth}
        height={CellWidth}
      />
    </Animated.View>
  );
}

const EFFECTS: Readonly<Record<string, ComponentType<EffectProps> | undefined>> = {
  [GAME_ANIMATION_TYPE.HOME]: PawnHomeAnimation,
  [GAME_ANIMATION_TYPE.KILL]: PawnKillAnimation,
  [GAME_ANIMATION_TYPE.SAFE_ZONE]: SafeZoneAnimation,
};

/**
 * Plays the animations for a pawn that reaches home, is killed or becomes safe, one at a time. A
 * new event replaces the current animation, or only moves it if both are of the same type.
 */
export function GameAnimations() {
  const [effect, setEffect] = useState<UiEventPayloads['GAME_ANIMATION'] | null>(null);
  useEffect(
    () =>
      uiEventEmitter.on(EM_UI_EVENTS.GAME_TABLE.GAME_ANIMATION, (event) => {
        const { animationType, cellPosition } = event;
        Logger.write(LOGS_TYPE.GAME_ANIMATIONS, animationType, 'cellId', cellPosition);
        setEffect(event);
      }),
    [],
  );

  // A type without an entry in `EFFECTS` gives undefined, so nothing is drawn, although the event
  // has been logged and stored.
  const Effect = effect && EFFECTS[effect.animationType];
  if (!Effect) {
    return null;
  }
  const { GameBoardTop, GameBoardMargin, GameBoardLeft, GameBoardAbsolutePositions } =
    gameTableVariables;
  // The cell id is used as it comes, without the conversion for the home colour that
  // `movablePawnsOf` makes. The sender must therefore give the id on this player's rotated board.
  const { x, y } = cellCorner(GameBoardAbsolutePositions, effect.cellPosition);
  const position = { top: GameBoardTop + GameBoardMargin + y, left: GameBoardLeft + x };
  return (
    <View style={[styles.layer, position]}>
      <Effect onFinished={() => setEffect(null)} />
    </View>
  );
}

/**
 * The layer lets touches through, and its `zIndex` is lower than those of the touch layers, 12 in
 * `BoardTouchListener` and 13 in `TouchableGameBoard`.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', zIndex: 10, pointerEvents: 'none' },
  effect: { position: 'absolute' },
});

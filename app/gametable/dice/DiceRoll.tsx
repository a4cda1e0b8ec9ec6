/*
 * Draws one player's dice from the view of a `DiceMachine`, which runs as long as the component is
 * mounted. A touch calls the machine's `onTap`, the machine changes its view, and `useStateHolder`
 * renders the component again. The ring, ripple, label and face are all derived from that view.
 * `extraTurnCount` is the key of the countdown, so a new count mounts a fresh ring.
 */
import diceRipple from '@app/assets/animations/diceRipple.json';
import diceRollLottie from '@app/assets/animations/diceRollLottie.json';
import { diceImages, gameTableCommon } from '@app/assets/images';
import { DICE_STATE } from '@app/protocol/table/vocabulary';
import { gameTableVariables } from '@app/store/table/gameTableVariables';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { TOUCHABLE_HIT_SLOP_DICE } from '@app/ui/theme';
import { useStateHolder } from '@device/tools/stateHolder';
import { normalize, portraitHeight } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { TouchDown } from '../hud/TouchDown';
import { gameTableProfileViewType, type QuadrantNumber } from '../player/quadrantLayout';
import { CountDownProgress } from './CountDownProgress';
import { DiceMachine, type DiceView } from './DiceMachine';
import { HomePlayerDiceBackground } from './HomePlayerDiceBackground';

interface Props {
  playerId: number;
  userHome: QuadrantNumber;
}

/**
 * A player's dice. The home player's is below the board during the whole game. An opponent's covers
 * the opponent's profile image, and is visible only during the opponent's turn.
 */
export function DiceRoll({ playerId, userHome }: Props) {
  // The initializer runs only on the first render, so the machine stays tied to that `playerId`.
  // Another player needs a newly mounted component.
  const [dice] = useState(() => new DiceMachine(playerId));
  const view = useStateHolder(dice.view);
  // Must stay above the early return: the machine has to run while the dice is hidden, since only
  // it can make `isVisible` true. React calls the function that `start` returns on unmount, which
  // ends the subscriptions and timers.
  useEffect(() => dice.start(), [dice]);
  if (!view.isVisible) {
    return null;
  }

  const { diceContainerBg, progressContainer, diceSize } = gameTableProfileViewType[userHome];
  const place = userHome === 1 && { top: belowBoard() };
  // After the turn is processed the ring stays, but stopped, because `isPlaying` is then false.
  const isRunning = view.state > DICE_STATE.NOT_SHOWN && view.isUserTurn;
  // The state stays `ASKING_FOR_TAP` until the roll is revealed, so `isRollRequested` is what
  // removes the ripple right after the tap.
  const isAsked =
    view.isHomePlayer && view.state === DICE_STATE.ASKING_FOR_TAP && !view.isRollRequested;
  return (
    <View style={[styles.circle, diceContainerBg, place]}>
      {view.isHomePlayer && <HomePlayerDiceBackground isWaitingForTap={isAsked} />}
      {isAsked && (
        <View style={[styles.ring, { width: progressContainer, height: progressContainer }]}>
          <LottieView source={diceRipple} autoPlay style={StyleSheet.absoluteFill} />
        </View>
      )}
      {isRunning && (
        <View style={styles.ring}>
          <CountDownProgress
            key={view.extraTurnCount}
            userHome={userHome}
            isPlaying={view.isPlaying}
          />
        </View>
      )}
      <TouchDown
        label={labelOf(view)}
        onTouch={dice.onTap}
        style={[styles.touchArea, view.isRollRequested && styles.pressed]}
        pressedStyle={styles.pressed}
      >
        <View style={{ width: diceSize, height: diceSize }}>
          <DiceFace view={view} />
        </View>
      </TouchDown>
      {!view.isUserTurn && <View style={[StyleSheet.absoluteFill, styles.dim]} />}
    </View>
  );
}

/**
 * Returns the dice's top. On a short screen the dice overlaps the empty bottom edge of the board
 * image.
 */
function belowBoard(): number {
  const { GameBoardTop, GameBoardHeight } = gameTableVariables;
  const gap = normalize(4);
  const { progressContainer } = gameTableProfileViewType[1];
  // With a gap of 4, a board from 100 to 700 and a ring of 80, a screen of 760 gives min(704, 672)
  // = 672, and one of 900 gives min(704, 812) = 704.
  return Math.min(
    GameBoardTop + GameBoardHeight + gap,
    portraitHeight - progressContainer - 2 * gap,
  );
}

function labelOf({ isHomePlayer, state, face }: DiceView): string {
  const whose = isHomePlayer ? 'Your dice' : "Opponent's dice";
  if (isHomePlayer && state === DICE_STATE.ASKING_FOR_TAP) {
    return 'Roll the dice';
  }
  return face ? `${whose} shows ${face}` : whose;
}

const FACE_IMAGES: Readonly<Record<number, ImageSourcePropType | undefined>> = diceImages;

/**
 * Tests `isRolling` first, because a turn can be processed during the roll. The machine then
 * leaves `isRolling` true until its timer sets the face, so the animation isn't cut short.
 */
function DiceFace({ view: { isRolling, face } }: { view: DiceView }) {
  if (isRolling) {
    return <LottieView source={diceRollLottie} autoPlay style={StyleSheet.absoluteFill} />;
  }
  return (
    <Image source={FACE_IMAGES[face] ?? gameTableCommon.kivora} style={StyleSheet.absoluteFill} />
  );
}

const { left, right, top, bottom } = TOUCHABLE_HIT_SLOP_DICE;

/**
 * `dim` lies over the dice. Without `pointerEvents: 'none'` it would catch the taps that `onTap`
 * answers with the hint to wait.
 */
const styles = StyleSheet.create({
  touchArea: { paddingLeft: left, paddingRight: right, paddingTop: top, paddingBottom: bottom },
  // Shown from the tap until the server's roll arrives.
  pressed: { transform: [{ scale: 0.9 }] },
  circle: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#0B0418' },
  dim: {
    borderRadius: normalize(33),
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    pointerEvents: 'none',
  },
  ring: { position: 'absolute', alignSelf: 'center', pointerEvents: 'none' },
});

/*
 * Draws the round button that opens a player's emoji panel. Its picture is looked up once the
 * store holds the loaded emojis, and until then nothing is drawn. Separately, a nudge in the store
 * that names this player starts a timed animation, and its end is reported through
 * `hideEmojiFtux`. Both hooks run on every render, even while the button is hidden.
 */
import { gameTableImages } from '@app/assets/images';
import { mixpanelEvent } from '@app/config/analytics';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { ShimmerView } from '@app/ui/ShimmerView';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { noop } from '@platform/core/store';
import { withTiming } from '@platform/ui/withTiming';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
} from 'react-native-reanimated';
import { MixpanelEvents } from '../../events';
import { getPlayerPosition } from '../../player/seating';
import { hideEmojiFtux } from '../EmojiWalkthroughController';
import { getEmoji } from '../emojiStore';
import { type Emoji, EmojiType } from '../types';

/** Timing of a nudge: the emoji button grows, turns once, shimmers and shrinks again. */
const GROW_MS = 500;
const STAY_LARGE_MS = 2000;
const TURN_MS = 1000;
/**
 * The shimmer starts when the turn ends, at 500 + 1000 ms, and stops when the button begins to
 * shrink, at 500 + 2000 ms.
 */
const SHIMMER_MS = { start: 1500, end: 2500 };

function useNudge(playerId: number) {
  const nudge = useAppSelector(({ gameTable }) => gameTable.emojiFtux);
  const [hasGlint, setGlint] = useState(false);
  const scale = useSharedValue(1);
  const turn = useSharedValue(0);
  // Undefined unless the nudge is meant for this player, so the other players' buttons stay still.
  const emojiType = nudge?.forPlayerId === playerId ? nudge.emojiType : undefined;
  useEffect(() => {
    // Compares with undefined rather than testing for a falsy value, so a type of 0 would still
    // count as a nudge.
    if (emojiType === undefined) {
      return;
    }
    // Grows from 0 to 500 ms, stays large until 2500 ms and is back to normal size at 3000 ms.
    scale.set(
      withSequence(
        withTiming(2, { duration: GROW_MS }),
        withDelay(STAY_LARGE_MS, withTiming(1, { duration: GROW_MS })),
      ),
    );
    turn.set(withDelay(GROW_MS, withTiming(360, { duration: TURN_MS })));
    mixpanelEvent(MixpanelEvents.EMOJI_FTUX_SEEN, {
      type: emojiType,
      playerPosition: getPlayerPosition(playerId),
    });
    const start = setTimeout(() => setGlint(true), SHIMMER_MS.start);
    const end = setTimeout(hideEmojiFtux, SHIMMER_MS.end);
    // Runs when the nudge changes or ends, or on unmount. The scale is left alone so that it can
    // finish shrinking. The turn goes back to 0, which looks the same as 360 degrees, because the
    // next nudge could not turn from 360 to 360.
    return () => {
      clearTimeout(start);
      clearTimeout(end);
      setGlint(false);
      turn.set(0);
    };
  }, [emojiType, playerId, scale, turn]);
  const style = useAnimatedStyle(() => ({
    transform: [{ scale: scale.get() }, { rotate: `${turn.get()}deg` }],
  }));
  return { style, hasGlint, isNudged: emojiType !== undefined };
}

/**
 * Returns the image on the button: an emoji for the home player, a throwable for an opponent. Null
 * until the emojis are loaded, undefined if the emoji has no image.
 */
function usePicture(isHome: boolean): Emoji['preview'] | null {
  // While there are no emojis the store holds a state as a string. After loading it holds the map
  // of emojis instead.
  const isReady = useAppSelector(({ assetStore }) => typeof assetStore.EMOJI !== 'string');
  const [picture, setPicture] = useState<Emoji['preview'] | null>(null);
  useEffect(() => {
    // Also reached when a forced reload sets the state back to loading, which hides the button
    // again.
    if (!isReady) {
      setPicture(null);
      return;
    }
    const { primarySelfMojiId, primaryThrowableId } = ConfigUtils.getEmojiFtuxConfig();
    const wanted = isHome
      ? { id: primarySelfMojiId, type: EmojiType.SELF_MOJI }
      : { id: primaryThrowableId, type: EmojiType.THROWABLE };
    // Without quadrants a throwable comes with its default animation, which is enough for its
    // preview. An unknown id gives undefined, and the button then shows the placeholder. If the
    // lookup fails, the picture stays as it was.
    getEmoji(wanted).then((emoji) => setPicture(emoji?.preview), noop);
  }, [isReady, isHome]);
  return picture;
}

interface Props {
  playerId: number;
  onPress: () => void;
}

/** A player's emoji button. Hidden until the emojis are loaded. */
export function EmoChat({ playerId, onPress }: Props) {
  const isHome = useAppSelector(({ gameTable }) => gameTable.userInfo.playerId === playerId);
  const name = useAppSelector(({ gameTable }) => gameTable.players[playerId]?.name ?? '');
  const picture = usePicture(isHome);
  const { style, hasGlint, isNudged } = useNudge(playerId);
  // Only null hides the button. This check has to come after all the hooks, since React needs the
  // same hooks in each render.
  if (picture === null) {
    return null;
  }
  return (
    <Animated.View style={style}>
      <TouchableView
        accessibilityLabel={isHome ? 'Emojis' : `Throw something at ${name}`}
        hitSlop={normalize(5)}
        onPress={onPress}
        style={[styles.button, isNudged && styles.nudged]}
      >
        <Image source={picture ?? gameTableImages.emojiPlaceholder} style={styles.picture} />
        {hasGlint && (
          <View style={styles.glint}>
            <ShimmerView
              color="transparent"
              duration={1000}
              height={SIZE}
              opacity={1}
              width={SIZE}
            />
          </View>
        )}
      </TouchableView>
    </Animated.View>
  );
}

const SIZE = normalize(20);

/**
 * `overflow` cuts the shimmer to the round shape of the button, and the glint layer lets touches
 * through to it.
 */
const styles = StyleSheet.create({
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.Black5,
    backgroundColor: COLORS.Black,
    overflow: 'hidden',
  },
  nudged: {
    borderWidth: 1,
    borderColor: COLORS.White,
    boxShadow: `0 0 0 2px ${COLORS.White3}`,
  },
  picture: { width: '100%', height: '100%' },
  glint: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});

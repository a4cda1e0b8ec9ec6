/*
 * Shows the celebration after a game: effects and an emoji at the top, with the highlighted
 * profile and the result text after them. Whether the result counts as a win is decided once by
 * isCelebrated and controls the confetti, the choice of emoji and the sound. The emoji is loaded
 * asynchronously, so the other parts appear without waiting for it. If no emoji is found, its
 * column stays away, including the shine and the burst around it.
 */
import confetti from '@app/assets/animations/confetti.json';
import endGameScreenConfetti from '@app/assets/animations/endGameScreen_confetti.json';
import { leaderboardImages } from '@app/assets/images';
import { SoundController, SoundType } from '@app/assets/SoundController';
import { getEmoji } from '@app/gametable/emoji/emojiStore';
import { type Emoji, EmojiType } from '@app/gametable/emoji/types';
import { ConfigUtils } from '@app/store/ConfigUtils';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { normalize } from '@platform/core/screen';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ZoomIn } from 'react-native-reanimated';
import { isCelebrated } from '../resultLook';
import { GameResultText } from './GameResultText';
import { ProfileHighlight } from './ProfileHighlight';

interface Props {
  resultType: number;
  bonusPoints: number;
}

export function EndGameGratification({ resultType, bonusPoints }: Props) {
  const isWin = isCelebrated(resultType);
  const emoji = useResultEmoji(isWin);
  // Children that come later are painted on top: the shine lies behind the burst, and the burst
  // behind the emoji. The key restarts the animation if a different emoji is loaded.
  return (
    <View style={styles.screen}>
      <Animated.View entering={ZoomIn} style={styles.effects}>
        {isWin && (
          <>
            <Confetti />
            <Confetti isMirrored />
          </>
        )}
        {emoji?.json && (
          <View style={styles.column}>
            {isWin && (
              <>
                <Image source={leaderboardImages.wonGratification} style={styles.shine} />
                <LottieView
                  source={endGameScreenConfetti}
                  autoPlay
                  loop={false}
                  style={styles.burst}
                />
              </>
            )}
            <LottieView
              key={emoji.id}
              source={emoji.json}
              autoPlay
              loop={false}
              style={styles.emoji}
            />
          </View>
        )}
      </Animated.View>
      <ProfileHighlight />
      <GameResultText resultType={resultType} bonusPoints={bonusPoints} />
    </View>
  );
}

/** Returns undefined if the emoji isn't loaded. After a win, a sound is played with it. */
function useResultEmoji(isWin: boolean): Emoji | undefined {
  const [emoji, setEmoji] = useState<Emoji>();
  useEffect(() => {
    const { userGratificationEmoji } = ConfigUtils.getLeaderboardConfig();
    const id = isWin ? userGratificationEmoji?.WIN : userGratificationEmoji?.LOOSE;
    // Without a configured id nothing is loaded, so a win is also silent.
    if (!id) {
      return;
    }
    // Belongs to this run of the effect. The cleanup sets it to false, so an emoji that arrives
    // after unmounting or after a change of isWin neither sets the state nor plays the sound.
    let isMounted = true;
    void getEmoji({ type: EmojiType.SELF_MOJI, id }).then((found) => {
      if (found && isMounted) {
        setEmoji(found);
        // The sound waits for the emoji so that both start together; playing it outside this
        // callback would put it ahead of the animation.
        if (isWin) {
          SoundController.getInstance().playSound(SoundType.END_GAME_WON);
        }
      }
    });
    return () => {
      isMounted = false;
    };
  }, [isWin]);
  return emoji;
}

/**
 * One animation serves both top corners; the right one is flipped horizontally.
 */
function Confetti({ isMirrored = false }: { isMirrored?: boolean }) {
  return (
    <LottieView
      source={confetti}
      autoPlay
      loop={false}
      style={[styles.corner, isMirrored ? styles.right : styles.left]}
    />
  );
}

/**
 * The effects cover the whole screen, so they let touches through to what is below. The shine's
 * top of -90 cancels the column's margin of 90, which places it at the upper edge while the emoji
 * stays lower.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  effects: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  corner: { position: 'absolute', top: 0, width: normalize(108), height: normalize(108) },
  left: { left: 0 },
  right: { right: 0, transform: [{ scaleX: -1 }] },
  column: { alignItems: 'center', marginTop: normalize(90) },
  shine: {
    position: 'absolute',
    top: -normalize(90),
    width: normalize(300),
    height: normalize(300),
  },
  burst: { position: 'absolute', top: 0, width: normalize(200), height: normalize(200) },
  emoji: { width: normalize(140), height: normalize(140) },
});

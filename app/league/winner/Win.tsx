/*
 * Draws the part of the winner banner that can be captured as an image: the league's picture,
 * confetti on both sides, the winner's badge and the prize. It keeps no state of its own. The
 * caller creates the refs with useWinPicture, and they are attached here: one to the outer view,
 * which is what gets captured, and the others to the animations, so that these can be put on a
 * chosen frame just before. Whatever is drawn outside the outer view is not in the image.
 */
import confetti from '@app/assets/animations/confetti.json';
import type { LeaderboardWinnerMeta } from '@app/protocol/lobby/lobbySchema';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import type { Draft } from '@device/network/protobuf';
import type { AnimationHandle } from '@device/views/animationPlayer';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import type { RefObject } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { TopRankItem } from '../ranks/TopRankItem';
import type { WinPictureParts } from './winPicture';

interface Props {
  details: Draft<LeaderboardWinnerMeta>;
  /**
   * An animation whose ref stays empty is skipped when the picture is taken, and is then captured
   * at whatever frame it has reached.
   */
  parts: WinPictureParts;
}

/** League, winner and prize. The player can share an image of this part of the banner. */
export function Win({ details, parts }: Props) {
  const { playerRank, userTotalRewards, tournamentMeta } = details;
  // Without a league, the picture has no source and the reward type is undefined, but the prize is
  // still shown.
  const { bannerImage, battleRewardType } = tournamentMeta ?? {};
  // React Native may leave a view that only does layout out of the native tree on Android. The
  // outer view sets collapsable to false, so there is a native view to capture.
  return (
    <View ref={parts.view} collapsable={false} style={styles.win}>
      <LinearGradient colors={['#3D2860', PALETTE.panel]} style={styles.ground}>
        <LinearGradient colors={['#7A35C4', '#4A1C86']} style={styles.banner}>
          <Image
            source={bannerImage ? { uri: bannerImage } : undefined}
            width="70%"
            height="100%"
          />
        </LinearGradient>
        <Confetti handle={parts.leftConfetti} style={styles.left} />
        <Confetti handle={parts.rightConfetti} style={styles.right} />
        <View style={styles.badge}>
          <TopRankItem
            playerRankData={playerRank ?? undefined}
            index={0}
            customScale={1.4}
            hidePrize
            leaderboardCompleted
            forceDisplayName
            lottieRef={parts.badge}
          />
        </View>
        <Text fontSize={20} weight={500} textAlign="center">
          Congratulations! You Won
        </Text>
        <PrizeAmountWithType
          prizePool={userTotalRewards ?? 0}
          battleRewardType={battleRewardType}
          fontSize={36}
          weight="bold"
          color="#00C435"
        />
      </LinearGradient>
    </View>
  );
}

interface ConfettiProps {
  /**
   * The ref is null until the animation has mounted, so its users have to check current.
   */
  handle: RefObject<AnimationHandle | null>;
  style: ViewStyle;
}

/**
 * Starts by itself and plays once. The handle is needed only to control it later.
 */
const Confetti = ({ handle, style }: ConfettiProps) => (
  <LottieView
    handle={handle}
    source={confetti}
    autoPlay
    loop={false}
    style={[styles.confetti, style]}
  />
);

/**
 * The confetti is positioned absolutely, so it takes no space from the badge and the texts. A
 * scaleX of -1 mirrors the right one, which lets both sides use the same animation.
 */
const styles = StyleSheet.create({
  win: { alignSelf: 'stretch' },
  ground: { alignItems: 'center', paddingBottom: normalize(16) },
  banner: { alignSelf: 'stretch', alignItems: 'center', height: normalize(46) },
  confetti: {
    position: 'absolute',
    top: 0,
    width: normalize(108),
    height: normalize(108),
  },
  left: { left: 0 },
  right: { right: 0, transform: [{ scaleX: -1 }] },
  badge: { marginTop: normalize(36), marginBottom: normalize(40) },
});

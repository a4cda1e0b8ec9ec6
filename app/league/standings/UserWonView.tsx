/*
 * Celebrates a prize with a band of two animations, a line of congratulations and the amount won.
 * Nothing is rendered until the ranks are final and the page was opened, and from then on the band
 * stays until it is unmounted. The kind of prize is read from the stored league, while the amount
 * comes from the caller.
 */
import bgStarLoop from '@app/assets/animations/bgStarLoop.json';
import userWonView from '@app/assets/animations/userWonView.json';
import { FadeInOut } from '@app/ui/FadeInOut';
import { LottieView } from '@app/ui/LottieView';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { normalize, SCREEN_WIDTH } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LeagueId, readLeague } from '../leagues';
import { isLeaderboardCompleted } from '../rules';

interface Props {
  userTotalRewards: number;
  leaderboardStatus: number;
  tournamentId: LeagueId;
  startAnimation: boolean;
}

const FADE_MS = 250;

/** Shows the player's total prize once the ranks are final and the player has opened the page. */
export function UserWonView({
  userTotalRewards,
  leaderboardStatus,
  tournamentId,
  startAnimation,
}: Props) {
  // Stays true once set, so a later change of the props can't hide the band or restart its
  // animations.
  const [isVisible, setVisible] = useState(false);
  // Setting state during a render makes React render again at once, without an effect. The check
  // of isVisible is needed, because otherwise each render would cause another one.
  if (!isVisible && startAnimation && isLeaderboardCompleted(leaderboardStatus)) {
    setVisible(true);
  }
  // The animations aren't mounted before this point, so autoPlay starts them when the player can
  // see them.
  if (!isVisible) {
    return null;
  }
  // The delays are staggered: the text starts at 750 ms and lasts 250 ms, so the amount follows at
  // 1000 ms.
  return (
    <View style={styles.band}>
      <LottieView source={bgStarLoop} autoPlay loop style={styles.stars} />
      <LottieView
        source={userWonView}
        autoPlay
        loop={false}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <FadeInOut duration={FADE_MS} delay={750}>
        <Text fontSize={16} weight="semibold">
          Congratulations you won
        </Text>
      </FadeInOut>
      <FadeInOut duration={FADE_MS} delay={1000}>
        <PrizeAmountWithType
          prizePool={userTotalRewards}
          battleRewardType={readLeague(tournamentId).battleRewardType}
          fontSize={32}
          weight="bold"
          color="#03CA39"
          imageSize={normalize(26)}
        />
      </FadeInOut>
    </View>
  );
}

/**
 * The band ignores touches, so they reach what is behind it. The stars are taller than the band
 * and are moved up to spread above and below it.
 */
const styles = StyleSheet.create({
  band: {
    height: normalize(96),
    marginTop: normalize(18),
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  stars: {
    position: 'absolute',
    top: -100,
    alignSelf: 'center',
    width: SCREEN_WIDTH,
    height: normalize(300),
  },
});

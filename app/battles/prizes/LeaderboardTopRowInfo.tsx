import { prizeDistribution } from '@app/assets/images';
import type { GameSearchStatus } from '@app/store/slices/gameSearch';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';

interface Props {
  leaderboardInfo?: GameSearchStatus['leaderboardInfo'];
  totalMatches?: number;
  matchesLeft?: number;
  themeColor?: string;
}

/** Shows "Game 2/5" and the prize pool while the player plays for a league. */
export function LeaderboardTopRowInfo({
  leaderboardInfo,
  totalMatches,
  matchesLeft,
  themeColor = COLORS.White,
}: Props) {
  const prizePool = leaderboardInfo?.prizePool;
  if (!totalMatches || matchesLeft === undefined || prizePool === undefined) {
    return (
      <Text weight="semibold" color={themeColor}>
        League
      </Text>
    );
  }
  return (
    <View style={styles.row}>
      <Image
        source={{ uri: leaderboardInfo?.desc?.tournamentImage }}
        width={normalize(18)}
        height={normalize(20)}
        style={styles.picture}
      />
      <Text weight="semibold" color={themeColor} style={styles.fixed}>
        {`Game ${totalMatches - matchesLeft}/${totalMatches}`}
      </Text>
      <Text fontSize={15} color={themeColor} style={styles.separator}>
        |
      </Text>
      <Image
        source={prizeDistribution.trophy}
        tintColor={themeColor}
        width={normalize(10)}
        height={normalize(10)}
      />
      <PrizeAmountWithType
        prizePool={prizePool}
        battleRewardType={leaderboardInfo?.battleRewardType}
        fontSize={12}
        weight="semibold"
        fontType="secondary"
        color={themeColor}
        imageSize={normalize(10)}
        fontStyle={styles.fixed}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: normalize(4),
  },
  // In the narrow row above the table, the picture gets smaller if the texts are long.
  picture: { flexShrink: 1 },
  fixed: { flexShrink: 0 },
  separator: { opacity: 0.5 },
});

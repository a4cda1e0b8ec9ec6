import raraZorvakCard from '@app/assets/animations/raraZorvakCard.json';
import { lobbyImages, prizeDistribution } from '@app/assets/images';
import { LeaderboardTopRowInfo } from '@app/battles/prizes/LeaderboardTopRowInfo';
import { ownMatchesOf } from '@app/battles/prizes/ownMatches';
import { RenderPrizeItem } from '@app/battles/prizes/PrizeDistribution';
import { prizeAmountIn } from '@app/battles/prizes/prizeText';
import { BATTLE_TYPE, CONTEST_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector } from '@app/store/rootStore';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

const GOLD = DEFAULT_GAME_TABLE_THEME.endGameScreen.modalText;

interface Props {
  battleId: number | string;
  isLeaderboardTournament: boolean;
}

/** Shows the prizes of the battle or league above the search. */
export function HeaderView({ battleId, isLeaderboardTournament }: Props) {
  const search = useAppSelector(({ gameSearch }) => gameSearch.gameState);
  return (
    <View style={styles.row}>
      <View style={styles.left} />
      <LinearGradient colors={[COLORS.White1, COLORS.Transparent]} style={styles.pill}>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.prizes}
        >
          {isLeaderboardTournament ? (
            <LeaderboardTopRowInfo
              leaderboardInfo={search.leaderboardInfo}
              themeColor={GOLD}
              {...ownMatchesOf(search)}
            />
          ) : (
            <BattlePrizes battleId={battleId} />
          )}
        </ScrollView>
      </LinearGradient>
      <View style={styles.close} />
    </View>
  );
}

function BattlePrizes({ battleId }: Pick<Props, 'battleId'>) {
  const battle = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const { contestDetails, battleType, battleTemplate } = useAppSelector(
    ({ gameSearch }) => gameSearch.gameState,
  );
  // After a restart, the list with the battle may be missing.
  const prizePool = battle?.winnerPrizeAmount ?? battleTemplate?.winningAmount;
  const rewardType = battle?.battleRewardType ?? battleTemplate?.battleRewardType;
  const prizes = battle?.prizeBreakup?.[0]?.prizeBreakupTile ?? [];
  const contestType = contestDetails?.type ?? battle?.contestDetails?.type ?? CONTEST_TYPE.POOLING;
  const isPoolingContest =
    contestType === CONTEST_TYPE.POOLING &&
    (battleType ?? battle?.battleType) === BATTLE_TYPE.CONTEST;
  const hasPrizes = prizes.length > 1;
  return (
    <>
      <Image source={prizeDistribution.trophy} width={normalize(18)} height={normalize(18)} />
      {prizePool ? (
        <PrizeAmountWithType
          prizePool={prizePool}
          battleRewardType={rewardType}
          fontSize={12}
          weight="medium"
          color={GOLD}
          imageSize={normalize(10)}
        />
      ) : (
        <Text weight="medium">Practice</Text>
      )}
      {(hasPrizes || isPoolingContest) && (
        <Text weight="semibold" color={COLORS.White3} style={styles.separator}>
          {' | '}
        </Text>
      )}
      {hasPrizes
        ? prizes.map(({ rank, prize }) => (
            <RenderPrizeItem
              key={rank}
              WinPosition={rank}
              PrizeAwarded={prizeAmountIn(prize)}
              battleRewardType={battle?.battleRewardType}
            />
          ))
        : isPoolingContest && <PoolingContestMark />}
    </>
  );
}

function PoolingContestMark() {
  return (
    <>
      <LottieView source={raraZorvakCard} autoPlay style={styles.card} />
      <Image source={lobbyImages.zorvakText} width={normalize(56)} height={normalize(12)} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    marginTop: normalize(14),
    marginBottom: normalize(10),
    marginHorizontal: normalize(16),
  },
  // A long list of prizes first uses the free space on the left. A longer one scrolls.
  left: { flexBasis: normalize(44), flexShrink: 1000 },
  close: { width: normalize(44) },
  pill: {
    flexShrink: 1,
    height: normalize(32),
    borderRadius: normalize(16),
    borderWidth: 1,
    borderColor: COLORS.White2,
    overflow: 'hidden',
  },
  prizes: { alignItems: 'center', gap: normalize(4), paddingHorizontal: normalize(12) },
  separator: { marginLeft: normalize(4) },
  card: { width: normalize(18), height: normalize(18), marginBottom: 4 },
});

import confetti from '@app/assets/animations/confetti.json';
import { reportEvent } from '@app/config/analytics';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { LeaderboardWinnerMeta } from '@app/protocol/lobby/lobbySchema';
import { BATTLE_RESULT_TYPE, GAME_TYPE, UPSELL_EVENT_TYPE } from '@app/protocol/lobby/vocabulary';
import { fetchUpsellDetail } from '@app/server/battles';
import type { NotificationBannerProps } from '@app/server/inAppNotifications';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { Close } from '@app/ui/Close';
import { Image } from '@app/ui/Image';
import { LottieView } from '@app/ui/LottieView';
import { ModalView } from '@app/ui/ModalView';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import type { Draft } from '@device/protobuf';
import { fetchCurrentBalanceAction } from '@platform/core/actions/profile';
import { allAreas } from '@platform/core/area';
import { usePart } from '@platform/core/parts';
import { normalize } from '@platform/core/screen';
import { dispatchAction, sendAction } from '@platform/core/store';
import { handleAndroidBackButton } from '@platform/core/utils/presses';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TopRankItem } from '../ranks/TopRankItem';
import { ShareWinnings } from './ShareWinnings';

/** Congratulates the player on a prize of a league, wherever he is when he hears of it. */
export default function UserWonBanner({ details, onShown, onClose }: NotificationBannerProps) {
  const {
    playerRank,
    userTotalRewards = 0,
    tournamentMeta,
  }: Draft<LeaderboardWinnerMeta> = details;
  const { rank } = playerRank ?? {};
  const { bannerImage, battleRewardType } = tournamentMeta ?? {};
  const offers = useOffers(userTotalRewards);
  const isVisible = offers !== undefined;

  const report = (what: 'VIEW' | 'CLICK') => {
    const win = { winningAmount: userTotalRewards, rank };
    reportEvent(`TOURNAMENT_WINNER_POPUP_${what}`, win);
  };
  const tellView = useEffectEvent(() => report('VIEW'));
  // biome-ignore lint/correctness/useExhaustiveDependencies(rank): another prize may take its place
  // biome-ignore lint/correctness/useExhaustiveDependencies(bannerImage): as above
  // biome-ignore lint/correctness/useExhaustiveDependencies(userTotalRewards): as above
  useEffect(() => {
    dispatchAction(fetchCurrentBalanceAction());
    tellView();
  }, [rank, bannerImage, userTotalRewards]);
  useEffect(() => {
    if (isVisible) {
      onShown();
    }
  }, [isVisible, onShown]);
  useEffect(() => {
    if (isVisible) {
      const listener = handleAndroidBackButton(onClose);
      return () => listener.remove();
    }
  }, [isVisible, onClose]);

  const UpsellButtons = usePart(allAreas().find((area) => area.upsellButtons)?.upsellButtons);
  return (
    <ModalView
      isVisible={isVisible}
      backdropOpacity={0.9}
      onBackdropPress={onClose}
      containerStyle={styles.middle}
    >
      <View>
        <LinearGradient colors={['#3D2860', '#24143C']} style={styles.card}>
          <LinearGradient colors={['#7A35C4', '#4A1C86']} style={styles.banner}>
            <Image
              source={bannerImage ? { uri: bannerImage } : undefined}
              width="70%"
              height="100%"
            />
          </LinearGradient>
          <Confetti />
          <Confetti isMirrored />
          <View style={styles.badge}>
            <TopRankItem
              playerRankData={playerRank ?? undefined}
              index={0}
              customScale={1.4}
              hidePrize
              leaderboardCompleted
              forceDisplayName
            />
          </View>
          <Text fontSize={20} weight={500} textAlign="center">
            Congratulations! You Won
          </Text>
          <PrizeAmountWithType
            prizePool={userTotalRewards}
            battleRewardType={battleRewardType}
            fontSize={36}
            weight="bold"
            color="#00C435"
          />
          {UpsellButtons && (
            <UpsellButtons
              upsellTemplateList={offers}
              source="IN_APP_NOTIFICATION"
              showGameImage
              containerStyle={styles.offers}
              upsellButtonStyle={styles.offer}
              imageStyle={styles.game}
              onSuccess={onClose}
              onClose={onClose}
            />
          )}
          <ShareWinnings
            amount={userTotalRewards}
            rewardType={battleRewardType}
            onShare={() => report('CLICK')}
          />
        </LinearGradient>
        <Close onPress={onClose} absolutePosition={styles.close} />
      </View>
    </ModalView>
  );
}

const Confetti = ({ isMirrored = false }: { isMirrored?: boolean }) => (
  <LottieView
    source={confetti}
    autoPlay
    loop={false}
    style={[styles.confetti, isMirrored ? styles.right : styles.left]}
  />
);

/** None until the server has answered; without an answer there is just nothing to offer. */
function useOffers(winAmount: number): readonly BattleTile[] | undefined {
  const [offers, setOffers] = useState<readonly BattleTile[]>();
  const ask = useEffectEvent(() =>
    fetchUpsellDetail(
      '',
      GAME_TYPE.TOURNAMENT,
      BATTLE_RESULT_TYPE.WIN,
      winAmount,
      UPSELL_EVENT_TYPE.IN_APP_NOTIFICATION,
    ),
  );
  useEffect(() => {
    let isAwaited = true;
    void ask().then((result) => {
      const tiles = result.isError ? [] : result.data.battleTileList;
      if (isAwaited) {
        // The search reads its battle from the lobby's list.
        sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, tiles);
        setOffers(tiles);
      }
    });
    return () => {
      isAwaited = false;
    };
  }, []);
  return offers;
}

const styles = StyleSheet.create({
  middle: {
    top: 0,
    justifyContent: 'center',
    // Room for the close button, which stands above the card.
    paddingTop: normalize(52),
    paddingHorizontal: normalize(16),
    pointerEvents: 'box-none',
  },
  card: {
    alignItems: 'center',
    paddingBottom: normalize(24),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: normalize(12),
    borderColor: '#5A3F86',
  },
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
  offers: {
    alignSelf: 'stretch',
    gap: normalize(10),
    marginTop: normalize(24),
    paddingHorizontal: normalize(16),
  },
  offer: { height: normalize(48) },
  game: { width: normalize(28), height: normalize(28) },
  close: { top: -normalize(48), right: 0 },
});

/*
 * Shows a modal with the player's prize, battles to play next and a share button. It stays hidden
 * until the request for the offers ends, and then reports through onShown that it is visible. A
 * failed request counts as an empty list, so the prize is shown anyway. The refs from
 * useWinPicture connect two of the parts: Win attaches them to its views, and ShareWinnings calls
 * the function that captures those views.
 */
import { trackInBothServices } from '@app/config/analytics';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import type { LeaderboardWinnerMeta } from '@app/protocol/lobby/lobbySchema';
import { GAME_TYPE, UPSELL_EVENT_TYPE } from '@app/protocol/lobby/vocabulary';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { fetchUpsellDetail } from '@app/server/battles';
import type { NotificationBannerProps } from '@app/server/inAppNotifications';
import { LOBBY_ACTIONS } from '@app/store/actions';
import { Close } from '@app/ui/Close';
import { ModalView } from '@app/ui/ModalView';
import { TapBlocker } from '@device/dialogs/TapBlocker';
import type { Draft } from '@device/network/protobuf';
import { useBack } from '@device/screen/useBack';
import { PALETTE } from '@device/views/palette';
import { allAreas } from '@platform/core/area';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { normalize } from '@platform/core/screen';
import { dataChanged } from '@platform/core/serverData';
import { sendAction } from '@platform/core/store';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ShareWinnings } from './ShareWinnings';
import { Win } from './Win';
import { useWinPicture } from './winPicture';

/** Congratulates the player on a prize in a league. Opened by a message from the server. */
export default function UserWonBanner({ details, onShown, onClose }: NotificationBannerProps) {
  const {
    playerRank,
    userTotalRewards = 0,
    tournamentMeta,
  }: Draft<LeaderboardWinnerMeta> = details;
  // The rank and the league may both be absent from the message. The empty objects let the banner
  // open without them.
  const { rank } = playerRank ?? {};
  const { bannerImage, battleRewardType } = tournamentMeta ?? {};
  const offers = useOffers(userTotalRewards);
  const picture = useWinPicture();
  const isVisible = offers !== undefined;

  // The union type limits the event names to TOURNAMENT_WINNER_POPUP_VIEW and
  // TOURNAMENT_WINNER_POPUP_CLICK. In this banner, the share button sends the second one.
  const track = (event: 'VIEW' | 'CLICK') => {
    const win = { winningAmount: userTotalRewards, rank };
    trackInBothServices(`TOURNAMENT_WINNER_POPUP_${event}`, win);
  };
  // The function track is new in each render. As an effect event it still reads the latest prize,
  // but it doesn't have to be a dependency, which would run the effect below after each render.
  const trackView = useEffectEvent(() => track('VIEW'));
  // biome-ignore lint/correctness/useExhaustiveDependencies(rank): the next prize uses this banner
  // biome-ignore lint/correctness/useExhaustiveDependencies(bannerImage): as above
  // biome-ignore lint/correctness/useExhaustiveDependencies(userTotalRewards): as above
  useEffect(() => {
    // Doesn't wait for the offers, because the player's money has changed whether or not the
    // banner is visible yet.
    dataChanged('money');
    trackView();
  }, [rank, bannerImage, userTotalRewards]);
  // A new onShown function also runs this effect again, so the parent should pass a stable one if
  // it expects a single call.
  useEffect(() => {
    if (isVisible) {
      onShown();
    }
  }, [isVisible, onShown]);
  useBack(onClose, isVisible);

  // The buttons belong to whichever area registers them first, so this code needs no import from
  // that area. While there is no component, the rest of the banner is shown without them.
  const UpsellButtons = useLazyComponent(
    allAreas().find((area) => area.upsellButtons)?.upsellButtons,
  );
  return (
    <ModalView
      isVisible={isVisible}
      backdropOpacity={0.9}
      onBackdropPress={onClose}
      containerStyle={styles.middle}
    >
      <View>
        <View style={styles.card}>
          <Win details={details} parts={picture.parts} />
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
            takePicture={picture.take}
            onShare={() => track('CLICK')}
          />
        </View>
        <Close onPress={onClose} absolutePosition={styles.close} />
        {/* The banner appears by itself, with buttons that take a fee. */}
        <TapBlocker blocks="earlyTaps" />
      </View>
    </ModalView>
  );
}

/** Returns battles to play next: undefined until the call ends, and [] if it has failed. */
function useOffers(winAmount: number): readonly BattleTile[] | undefined {
  // Undefined and [] mean different things to the banner: the first keeps it hidden, the second
  // opens it without battles.
  const [offers, setOffers] = useState<readonly BattleTile[]>();
  // An effect event can read winAmount although the effect below has no dependencies, so the
  // request is sent on mount and not again when the amount changes.
  const fetchOffers = useEffectEvent(() =>
    fetchUpsellDetail(
      '',
      GAME_TYPE.TOURNAMENT,
      BATTLE_RESULT_TYPE.WIN,
      winAmount,
      UPSELL_EVENT_TYPE.IN_APP_NOTIFICATION,
    ),
  );
  useEffect(() => {
    // If the banner is gone before the answer arrives, neither the store nor the state is changed.
    let isMounted = true;
    void fetchOffers().then((result) => {
      const tiles = result.isError ? [] : result.data.battleTileList;
      if (isMounted) {
        // The search screen reads the chosen battle from the lobby's list, so add the offers there.
        sendAction(LOBBY_ACTIONS.UPDATE_BATTLE_TILES, tiles);
        // Comes after the store update, because this makes the offers visible and a press on one
        // needs its battle in the lobby's list.
        setOffers(tiles);
      }
    });
    return () => {
      isMounted = false;
    };
  }, []);
  return offers;
}

/**
 * The close button starts 48 above the card and the container pads 52, so at least 4 remain above
 * the button. Change both values together. The button is outside the card's view, since the card's
 * hidden overflow would cut it off.
 */
const styles = StyleSheet.create({
  middle: {
    top: 0,
    justifyContent: 'center',
    // Space for the close button above the card.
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
    backgroundColor: PALETTE.panel,
  },
  offers: {
    alignSelf: 'stretch',
    gap: normalize(10),
    marginTop: normalize(8),
    paddingHorizontal: normalize(16),
  },
  offer: { height: normalize(48) },
  game: { width: normalize(28), height: normalize(28) },
  close: { top: -normalize(48), right: 0 },
});

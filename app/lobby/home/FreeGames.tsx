import { lobbyImages, prizeDistribution } from '@app/assets/images';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { DEFAULT } from '@app/config/texts';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { fetchGameDetail } from '@app/server/battles';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { gameLobbyVariables } from '@app/store/gameLobbyVariables';
import { useAppSelector } from '@app/store/rootStore';
import { ErrorView } from '@app/ui/ErrorView';
import { Image } from '@app/ui/Image';
import { Column, Row } from '@app/ui/layout';
import { PreloadedPictures } from '@app/ui/PreloadedPictures';
import { ShimmerView } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { ResponsibleGamingProvider } from '@platform/account/limits/responsibleGaming';
import { findInAreas } from '@platform/core/area';
import { useLazyComponent } from '@platform/core/lazyComponents';
import { normalize } from '@platform/core/screen';
import { pauseAfter } from '@platform/core/utils/pauses';
import { useHasRendered } from '@platform/ui/useHasRendered';
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { PaidAppAd } from '../paidApp/PaidAppAd';
import { BattleItem } from './BattleItem';
import { PromotionalBarView } from './PromotionalBarView';

/** Enough to play; the rest is drawn right after the first picture. */
const FIRST_CARDS = 2;

/** The search opens at once. */
const { matchMaking, close, gameTips, mathcmakingTips } = lobbyImages;
const searchPictures = [matchMaking, close, gameTips, mathcmakingTips, prizeDistribution.trophy];

/** All battles, in the server's order; asked for afresh whenever the player comes here. */
export function FreeGames({ gameId }: { gameId: number }) {
  const battles = useAppSelector(({ cashGame }) => cashGame.gameInfo.battleTileList);
  const isLoading = useAppSelector(({ cashGame }) => cashGame.isLoading);
  useFocusEffect(
    useCallback(() => {
      mixpanelEvent(MixpanelEvents.GAME_LOBBY_LOADED, { tab: 'Free Games' });
      cleverTapEvent(CleverTapEvents.GAME_LOBBY_LOADED);
      void gameLobbyVariables.initDontShowHowToPlay();
      void fetchGameDetail(gameId);
      return ResponsibleGamingProvider.handleTimeLimitReachedPopUp();
    }, [gameId]),
  );

  // A player who sees no list at all is served by further tries; a new connection makes one too.
  const isMissing = useIsFocused() && !battles && !isLoading;
  const [tries, setTries] = useState(0);
  useEffect(() => {
    if (isMissing) {
      const again = () => {
        setTries(tries + 1);
        void fetchGameDetail(gameId);
      };
      const timer = setTimeout(again, pauseAfter(tries + 1));
      return () => clearTimeout(timer);
    }
  }, [isMissing, tries, gameId]);

  if (!battles && tries > 0) {
    return (
      <ErrorView
        containerStyles={styles.failed}
        flowName="FreeGames"
        retry={() => void fetchGameDetail(gameId)}
      />
    );
  }

  // A list on screen stays there while the next one is on its way.
  if (!battles || (isLoading && battles.length === 0)) {
    return (
      <ShimmerView
        color={COLORS.purple8}
        height={normalize(52)}
        width={normalize(328)}
        opacity={0}
        style={styles.placeholder}
      />
    );
  }
  return <Battles battles={battles} />;
}

function Battles({ battles }: { battles: readonly BattleTile[] }) {
  const isRestDrawn = useHasRendered();
  const title = useAppSelector(
    ({ splashStore }) => splashStore.appUpdateConfig.gameConfig?.lobbyHeader || DEFAULT.playBattles,
  );
  return (
    <Column flex>
      <Column paddingHorizontal={normalize(16)} gap={normalize(12)}>
        <Row style={styles.title}>
          <Text fontSize={16} weight="semibold" numberOfLines={1} style={styles.titleText}>
            {title}
          </Text>
          <TouchableView accessibilityLabel="Rules" style={styles.rules} onPress={showRules}>
            <Image
              source={lobbyImages.howToPlayIcon}
              width={normalize(12)}
              height={normalize(12)}
            />
            <Text fontSize={11} weight="medium">
              Rules
            </Text>
          </TouchableView>
        </Row>
        {battles.slice(0, isRestDrawn ? undefined : FIRST_CARDS).map(({ battleID }, index) => (
          <BattleItem key={battleID} battleId={battleID} index={index} />
        ))}
        {isRestDrawn && <PaidAppAd place="belowBattles" />}
      </Column>
      {isRestDrawn && (
        <>
          <Missions />
          <PromotionalBarView />
          <PreloadedPictures pictures={searchPictures} />
        </>
      )}
    </Column>
  );
}

function Missions() {
  const Cards = useLazyComponent(findInAreas('inserts', 'lobbyMissions'));
  return Cards ? <Cards /> : null;
}

function showRules(): void {
  updateDialogAction(MODAL_TYPE.CASH_GAME_HOW_TO_PLAY, { fromSearch: false });
}

const styles = StyleSheet.create({
  placeholder: { margin: normalize(16), borderRadius: normalize(10) },
  failed: { height: 'auto' },
  title: { marginTop: normalize(9) },
  titleText: { flexShrink: 1 },
  rules: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: normalize(6),
    height: normalize(26),
    paddingHorizontal: normalize(9),
    borderRadius: normalize(13),
    borderWidth: 1,
    borderColor: '#5A3F86',
    backgroundColor: COLORS.purple6,
  },
});

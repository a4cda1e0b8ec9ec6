/*
 * Shows the battles from the store and covers the states around them: a first load, a reload and a
 * failure. Gaining focus reports the visit and requests the list; the reply is not used here but
 * arrives through the store, whose values decide between error view, placeholder and list. The
 * list then renders in two passes, first a few cards, then the others and what stands below them.
 */
import { lobbyImages, prizeDistribution } from '@app/assets/images';
import { cleverTapEvent, mixpanelEvent } from '@app/config/analytics';
import { DEFAULT } from '@app/config/texts';
import type { BattleTile } from '@app/protocol/lobby/httpSchema';
import { fetchGameDetail } from '@app/server/battles';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { storedMemory } from '@app/store/playerMemory';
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
import { useHasRendered } from '@platform/ui/useHasRendered';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet } from 'react-native';
import { CleverTapEvents, MixpanelEvents } from '../events';
import { PaidAppAd } from '../paidApp/PaidAppAd';
import { BattleItem } from './BattleItem';
import { PromotionalBarView } from './PromotionalBarView';

/**
 * Number of cards in the first frame. The rest follows in the next one, so that the lobby appears
 * sooner.
 */
const FIRST_CARDS = 2;

/**
 * Images of the search screen, loaded ahead because that screen opens as soon as the player presses
 * Play.
 */
const { matchMaking, close, gameTips, mathcmakingTips } = lobbyImages;
/**
 * Built once for the module, so `PreloadedPictures` gets the same array in each render.
 */
const searchPictures = [matchMaking, close, gameTips, mathcmakingTips, prizeDistribution.trophy];

/**
 * List of all battles in the server's order. Loads it again each time the player opens the lobby.
 */
export function FreeGames({ gameId }: { gameId: number }) {
  // A missing list and an empty one are told apart below: only a missing one can lead to the error
  // view, while an empty one gives way to the placeholder during a load.
  const battles = useAppSelector(({ cashGame }) => cashGame.gameInfo.battleTileList);
  const isLoading = useAppSelector(({ cashGame }) => cashGame.isLoading);
  const hasFailed = useAppSelector(({ cashGame }) => cashGame.errorMessage !== '');
  // `useCallback` is needed here: with a new function in each render, the effect would run again
  // each time while the screen has focus, and send another request whose reply causes the next
  // render.
  useFocusEffect(
    useCallback(() => {
      mixpanelEvent(MixpanelEvents.GAME_LOBBY_LOADED, { tab: 'Free Games' });
      cleverTapEvent(CleverTapEvents.GAME_LOBBY_LOADED);
      void storedMemory.initDontShowHowToPlay();
      void fetchGameDetail(gameId);
      // What this call returns becomes the cleanup for when the screen loses focus or `gameId`
      // changes.
      return ResponsibleGamingProvider.handleTimeLimitReachedPopUp();
    }, [gameId]),
  );

  // An error counts only without a list. If a reload fails, the battles loaded before stay on the
  // screen.
  if (!battles && hasFailed) {
    return (
      <ErrorView
        containerStyles={styles.failed}
        flowName="FreeGames"
        retry={() => void fetchGameDetail(gameId)}
      />
    );
  }

  // Keep the current list on the screen while a new one is loading.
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

/**
 * Mounted only once there is a list, so its two passes begin when the list arrives and not when
 * the lobby opens. With nine battles, the first pass takes `slice(0, 2)` and the second `slice(0,
 * undefined)`, which is all nine.
 */
function Battles({ battles }: { battles: readonly BattleTile[] }) {
  const hasRendered = useHasRendered();
  // An empty header falls back to the default text as well, hence `||` and not `??`.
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
        {battles.slice(0, hasRendered ? undefined : FIRST_CARDS).map(({ battleID }, index) => (
          <BattleItem key={battleID} battleId={battleID} index={index} />
        ))}
        {hasRendered && <PaidAppAd place="belowBattles" />}
      </Column>
      {hasRendered && (
        <>
          <Missions />
          <PromotionalBarView />
          <PreloadedPictures pictures={searchPictures} />
        </>
      )}
    </Column>
  );
}

/**
 * Renders nothing as long as `useLazyComponent` gives no component, so the cards above do not wait
 * for the missions.
 */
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

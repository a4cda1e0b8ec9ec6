/*
 * Renders the button that joins a battle and decides where a press leads. The tile, the balances
 * and any running search come from the store and determine the label, the look and the face. A
 * press first considers the running search; `startSearch` then reports the click and goes back to
 * that search, to the contest confirmation, or through the injected checks, whose success opens a
 * new search.
 */
import { cleverTapEvent, mixpanelEvent } from '@app/analytics';
import { CleverTapEvents, MixpanelEvents } from '@app/analyticsEvents';
import { lobbyImages } from '@app/assets/images';
import { MODAL_TYPE } from '@app/config/constants';
import { IS_FREE_APP } from '@app/config/environment';
import { ROUTE_NAMES } from '@app/config/routes';
import { SCREEN, WALLET_TYPE } from '@app/gametable/protocol/vocabulary';
import { battleCardStyles } from '@app/lobby/cards/battleCardStyles';
import { isFreeLimitReached, kindOf, searchOn } from '@app/lobby/cards/battleState';
import type { TagInfo } from '@app/lobby/cards/Tag';
import { gameLobbyVariables } from '@app/lobby/gameLobbyVariables';
import { resetToScreen } from '@app/shell/navigation/actions';
import { updateDialogAction } from '@app/store/dialogs';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { Button } from '@app/ui/Button';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { TouchableView } from '@app/ui/TouchableView';
import { COLORS } from '@app/ui/theme';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { normalize } from '@platform/core/screen';
import { getPlatformState } from '@platform/core/store';
import { roundTo2 } from '@platform/core/utils/format';
import { useEffect, useState } from 'react';
import type { Insets, StyleProp, ViewStyle } from 'react-native';
import { FtuxHandler } from './FtuxHandler';
import { InstantFace } from './InstantFace';
import { CHECK_EVENT } from './joinChecks';
import { handleAddCash, handleGetApp, opensLink } from './limitReached';
import { buttonLook, chooseFace, hasSufficientBalance, priceLabel } from './playButton';
import { openSearch, type SearchDetails } from './startSearch';
import { type JoinControlProps, withJoinHoc } from './withJoinHoc';

interface Props {
  battleId: number;
  /** False for a scheduled battle outside its time. */
  isLive?: boolean;
  textPrefix?: string;
  fontSize?: number;
  source?: string;
  templateStatus?: string | null;
  /**
   * Position sent with the analytics; -1 if the parent gives none.
   */
  index?: number;
  tag?: TagInfo;
  /** Joins a contest without its confirmation, which is where the button stands already. */
  ignoreContestConfirmation?: boolean;
  enableInstantButton?: boolean;
  /** Names the discount credits that go into the fee. */
  showDC?: boolean;
  /**
   * Called after the click is reported and before a way is chosen, so also when the press only
   * opens the confirmation or a check then fails.
   */
  onStartSearch?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
}

/** Joins one battle: back to its search when one runs, else through the checks to a new one. */
export const PlayButton = withJoinHoc(function PlayButtonFace({
  battleId,
  isLive = true,
  textPrefix,
  fontSize = 14,
  source = '',
  templateStatus = 'NONE',
  index = -1,
  tag,
  ignoreContestConfirmation = false,
  enableInstantButton = false,
  showDC = false,
  onStartSearch,
  buttonStyle,
  hitSlop,
  runChecksBeforeJoin,
}: Props & JoinControlProps) {
  const [isLoading, setIsLoading] = useState(false);
  const tile = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const isUserJoined = useAppSelector(
    ({ cashGame }) => cashGame.contestDetails[battleId]?.isUserJoined ?? false,
  );
  const { isContest, isInstant } = useShallowSelector((state) => kindOf(state, battleId));
  const { searchActive, searchActiveOnCurrentTemplate } = useShallowSelector((state) =>
    searchOn(state, battleId),
  );
  // The selector builds a new object on each run, so the shallow comparison is what keeps
  // unrelated store changes from rendering the button again. A missing balance counts as 0.
  const balances = useShallowSelector(({ profileStore }) => ({
    depositBalance: profileStore.depositBalance ?? 0,
    withdrawableBalance: profileStore.withdrawableBalance ?? 0,
    bonusBalance: profileStore.bonusBalance ?? 0,
    instantCash: profileStore.instantCash ?? 0,
  }));
  // The effect below sees the value of the first render only, so a tile that arrives later starts
  // no intro.
  const showsIntro = !IS_FREE_APP && isContest && Boolean(tile?.showIntro);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, when the card comes up.
  useEffect(() => {
    if (showsIntro) {
      requestIntro(battleId, isInstant);
    }
  }, []);

  // Has to stay below the last hook: the tile can be missing in one render and present in the
  // next, and React needs the same hooks in both.
  if (!tile) {
    return null;
  }
  const { entryValue, walletType, walletApplied, gameID, isScheduled } = tile;
  // Extra cash counts as disabled as long as there is no `RemoteConfig`.
  const sufficientBalance = hasSufficientBalance(
    tile,
    balances,
    gameLobbyVariables.RemoteConfig?.extraCashEnabled ?? false,
  );
  // Concerns only contests that are not instant. An instant contest keeps its price as the label
  // even after the player has joined.
  const joinedPooling = isContest && !isInstant && isUserJoined;
  const label = joinedPooling ? 'Joined' : priceLabel(entryValue, textPrefix);
  const look = buttonLook(isLive, sufficientBalance);

  // Serves both the click events and `openSearch`, so a field added here reaches both.
  const details: SearchDetails = {
    gameID,
    battleId,
    entryFee: entryValue,
    bonus: tile.bonusAllowed,
    sufficientBalance,
    walletApplied,
    walletType,
    addCashRequired: tile.addCashRequired,
    isTimedTable: isScheduled,
    tagType: tag?.name,
    source,
    templateStatus,
    index,
  };

  const startSearch = () => {
    // Read at the press instead of selected, so the values are current and their changes do not
    // render the button.
    const { location, isInternalUser } = getPlatformState().authStore;
    const click = {
      ...details,
      locationInfoPresent: Boolean(location?.state),
      isContest,
      isInstant,
      searchActiveOnCurrentTemplate,
      isRecommended: tile.isRecommended,
    };
    // Sent before the branches below, so a press that only returns to a running search is reported
    // too; `searchActiveOnCurrentTemplate` tells the two apart.
    mixpanelEvent(MixpanelEvents.CASUAL_BATTLE_JOIN_CLICK, click);
    cleverTapEvent(CleverTapEvents.CASUAL_BATTLE_JOIN_CLICK, click);
    onStartSearch?.();
    // Comes before the confirmation and the checks, so a player whose search is already running
    // does not go through them again. For the same reason the route gets `callJoinApi: false`.
    if (searchActiveOnCurrentTemplate) {
      resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID, callJoinApi: false });
      return;
    }
    // A button inside the confirmation has to set `ignoreContestConfirmation`, or its press would
    // only ask for the same dialog again.
    if (isContest && !ignoreContestConfirmation) {
      updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source });
      return;
    }
    // `confirmPayment` needs a tile that asks for it, a wallet of discount credits, and an applied
    // amount and a fee that are both other than 0. With a fee of 10 and 0 applied, there is no
    // confirmation.
    runChecksBeforeJoin({
      gameID,
      battleId,
      entryValue,
      walletApplied,
      addCashRequired: tile.addCashRequired,
      hasSufficientBalance: sufficientBalance,
      isInternalUser,
      confirmPayment:
        tile.showCurrencyUsageModal &&
        walletType === WALLET_TYPE.DISCOUNT_CREDITS &&
        Boolean(walletApplied && entryValue),
      screen: SCREEN.CASH_GAME,
      setIsLoading,
      // Uses the `details` of the render in which the press happened, so a tile that changes
      // during the checks does not alter this search.
      onSuccess: () => {
        setIsLoading(false);
        openSearch(details, isContest);
      },
      onEvent: (event, outcome) => {
        // Any event other than the location check is reported as an insufficient balance, so a new
        // kind of event needs its own branch.
        if (event === CHECK_EVENT.LOCATION_VALIDATE) {
          // Reads the location again, because the one taken at the press may be older than this
          // check.
          mixpanelEvent(MixpanelEvents.LOCATION_FETCHED, {
            ...outcome,
            location: getPlatformState().authStore.location,
          });
        } else {
          mixpanelEvent(MixpanelEvents.GAME_INSUFFICIENT_BALANCE_POPUP, {
            gameID,
            entryValue,
            battleId,
            templateStatus,
            index,
          });
        }
      },
    });
  };

  // A search for another battle takes precedence: the press then only asks for the toast, even if
  // this battle is not live. Otherwise a battle outside its time ignores the press.
  const press = () => {
    if (searchActive && !searchActiveOnCurrentTemplate) {
      uiEventEmitter.emit(EM_UI_EVENTS.MATCHMAKING_TOAST);
    } else if (isLive) {
      startSearch();
    }
  };

  const face = chooseFace({
    freeLimitReached: isFreeLimitReached(tile),
    isInstantContest: isContest && isInstant,
    enableInstantButton,
    searchActiveOnCurrentTemplate,
    templateStatus,
    isScheduled,
    isLive,
  });

  if (face === 'limitReached') {
    return (
      <LimitReachedFace
        battleId={battleId}
        isGlobalLimit={tile.freeBattleGlobalLimitExpired}
        fontSize={fontSize}
      />
    );
  }
  if (face !== 'standard') {
    // A requested instant contest stays enabled during a search and calls `startSearch` directly,
    // past the tests in `press`. The other instant faces are disabled while any search runs.
    const isRequested = face === 'instantRequested';
    return (
      <InstantFace
        label={label}
        fontSize={fontSize}
        look={look}
        isRequested={isRequested}
        isDisabled={!isRequested && searchActive}
        onPress={isRequested ? startSearch : press}
        style={buttonStyle}
        hitSlop={hitSlop}
      />
    );
  }
  // The comparison with 0 keeps this a boolean. A bare 0 would be rendered as text outside a
  // `Text`, which React Native rejects.
  const showsCredits = showDC && walletType === WALLET_TYPE.DISCOUNT_CREDITS && walletApplied !== 0;
  // A running search dims the button but does not disable it, since `press` must still show the
  // toast or lead back to the search. A joined contest is both dimmed and disabled.
  return (
    <Button
      {...look}
      isLoading={isLoading}
      disabled={joinedPooling || (isScheduled && !isLive)}
      onPress={press}
      hitSlop={hitSlop}
      height={normalize(40)}
      borderRadius={normalize(6)}
      accessibilityLabel={`Play for ${label}`}
      style={[
        battleCardStyles.playButton,
        { opacity: joinedPooling || searchActive ? 0.5 : 1 },
        buttonStyle,
      ]}
    >
      <Row gap={normalize(4)} contentGravity="center">
        <Text fontSize={fontSize} weight="semibold" color={look.textColor}>
          {label}
        </Text>
        {showsCredits && (
          <>
            <Text fontSize={fontSize / 1.2} color={look.textColor} style={{ opacity: 0.5 }}>
              |
            </Text>
            <Text fontSize={fontSize} weight="semibold" color={look.textColor}>
              {`Use ${roundTo2(walletApplied)}`}
            </Text>
            <Image
              source={lobbyImages.dcIcon}
              width={normalize(fontSize)}
              height={normalize(fontSize)}
            />
          </>
        )}
      </Row>
    </Button>
  );
});

interface LimitReachedProps {
  battleId: number;
  /**
   * Passed on to `handleAddCash` only; the free build makes no use of it.
   */
  isGlobalLimit: boolean;
  fontSize: number;
}

/** Today's free games are played: each build names its own way on. */
function LimitReachedFace({ battleId, isGlobalLimit, fontSize }: LimitReachedProps) {
  // In the free build, `opensLink` chooses between this picture and the button below; both call
  // `handleGetApp`.
  if (IS_FREE_APP && opensLink()) {
    return (
      <TouchableView accessibilityLabel="Get App" onPress={() => handleGetApp(battleId)}>
        <Image source={lobbyImages.getApp} width={normalize(88)} height={normalize(28)} />
      </TouchableView>
    );
  }
  return (
    <Button
      type="GREEN"
      text={IS_FREE_APP ? 'Get App' : 'Add Cash'}
      fontSize={fontSize}
      textColor={COLORS.White}
      height={normalize(40)}
      borderRadius={normalize(6)}
      style={battleCardStyles.playButton}
      onPress={() =>
        IS_FREE_APP ? handleGetApp(battleId) : handleAddCash(battleId, isGlobalLimit)
      }
    />
  );
}

/**
 * `isInstant` picks both the requested action and the dialog, so the two must be changed together.
 * The dialog opens only if `FtuxHandler` runs the callback. An instant contest has no intro dialog
 * of its own here: it uses the confirmation, marked with `isIntro`.
 */
function requestIntro(battleId: number, isInstant: boolean): void {
  const source = 'GAME LOBBY';
  const { INSTANT_CONTEST_INTRO, ZORVAK_INTRO } = FtuxHandler.ActionNames;
  void FtuxHandler.requestAction(isInstant ? INSTANT_CONTEST_INTRO : ZORVAK_INTRO, () => {
    if (isInstant) {
      updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source, isIntro: true });
    } else {
      updateDialogAction(MODAL_TYPE.CONTEST_INTRO, { battleId, source });
    }
  });
}

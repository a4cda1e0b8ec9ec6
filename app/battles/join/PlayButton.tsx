import { IS_FREE_APP } from '@app/config/environment';
import { WALLET_TYPE } from '@app/protocol/lobby/vocabulary';
import { useAppSelector, useShallowSelector } from '@app/store/rootStore';
import { EM_UI_EVENTS, uiEventEmitter } from '@platform/core/eventBus';
import { roundTo2 } from '@platform/core/utils/format';
import { useEffect, useEffectEvent, useState } from 'react';
import type { Insets, StyleProp, ViewStyle } from 'react-native';
import { isFreeLimitReached, kindOf, searchStateOf } from '../cards/battleState';
import type { TagInfo } from '../cards/Tag';
import { requestContestIntro } from './contestIntro';
import { InstantButtonContent } from './InstantButtonContent';
import { LimitReachedButtonContent } from './LimitReachedButtonContent';
import { missingMoney } from './missingMoney';
import { PriceButtonContent } from './PriceButtonContent';
import { buttonAppearance, chooseButtonContent, priceLabel } from './playButtonState';
import { startSearch } from './startSearch';
import { type JoinControlProps, withJoinHoc } from './withJoinHoc';

declare module '@platform/core/eventBus' {
  interface UiEventPayloads {
    /** Sent when the player presses Play during a search for another battle. */
    MATCHMAKING_TOAST: undefined;
  }
}

interface Props {
  battleId: number;
  /** False for a scheduled battle that has not started or has ended. */
  isLive?: boolean;
  textPrefix?: string;
  fontSize?: number;
  source?: string;
  templateStatus?: string | null;
  index?: number;
  tag?: TagInfo;
  /** Joins a contest at once, without opening its confirmation first. */
  ignoreContestConfirmation?: boolean;
  enableInstantButton?: boolean;
  /** Shows on the button how many discount credits pay a part of the fee. */
  showDC?: boolean;
  onStartSearch?: () => void;
  buttonStyle?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
}

/** Button that joins a battle or contest. `startSearch` explains what a press does. */
export const PlayButton = withJoinHoc(function PlayControl({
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
}: Props & JoinControlProps): React.JSX.Element | null {
  const [isLoading, setIsLoading] = useState(false);
  const tile = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  const {
    isContest,
    isInstant,
    isUserJoined,
    isConfigured,
    searchActive,
    searchActiveOnCurrentTemplate,
  } = useShallowSelector((state) => ({
    ...kindOf(state, battleId),
    ...searchStateOf(state, battleId),
    isUserJoined: state.cashGame.contestDetails[battleId]?.isUserJoined ?? false,
    isConfigured: state.cashGame.configQuorvanInitialized,
  }));
  const missing = useAppSelector((state) => (tile ? missingMoney(state, tile) : 0));

  const requestIntro = useEffectEvent(() => {
    if (!IS_FREE_APP && isContest && tile?.showIntro) {
      requestContestIntro(battleId, isInstant);
    }
  });
  // Request the introduction only once the configuration that allows it is loaded: at the first
  // start of the app, the button can appear earlier.
  useEffect(() => {
    if (isConfigured) {
      requestIntro();
    }
  }, [isConfigured]);

  if (!tile) {
    return null;
  }
  const { entryValue, walletType, walletApplied, isScheduled } = tile;
  const sufficientBalance = missing === 0;

  const joinOrShowSearch = () =>
    startSearch({
      tile,
      report: { sufficientBalance, tagType: tag?.name, source, templateStatus, index },
      ignoreContestConfirmation,
      onStartSearch,
      runChecksBeforeJoin,
      setIsLoading,
    });
  const handlePress = () => {
    if (searchActive && !searchActiveOnCurrentTemplate) {
      uiEventEmitter.emit(EM_UI_EVENTS.MATCHMAKING_TOAST);
    } else if (isLive) {
      joinOrShowSearch();
    }
  };

  const joinedPooling = isContest && !isInstant && isUserJoined;
  const label = joinedPooling ? 'Joined' : priceLabel(entryValue, textPrefix);
  const appearance = buttonAppearance(isLive, sufficientBalance);
  const common = { label, fontSize, hitSlop, style: buttonStyle };
  const credits =
    showDC && walletType === WALLET_TYPE.DISCOUNT_CREDITS ? roundTo2(walletApplied) : 0;
  const spokenPrice = joinedPooling || (textPrefix && entryValue) ? label : `Play for ${label}`;
  const content = chooseButtonContent({
    freeLimitReached: isFreeLimitReached(tile),
    isInstantContest: isContest && isInstant,
    enableInstantButton,
    searchActiveOnCurrentTemplate,
    templateStatus,
    isScheduled,
    isLive,
  });
  switch (content) {
    case 'limitReached':
      return (
        <LimitReachedButtonContent
          battleId={battleId}
          isGlobalLimit={tile.freeBattleGlobalLimitExpired}
          fontSize={fontSize}
        />
      );
    case 'instantRequested':
      return (
        <InstantButtonContent
          {...common}
          appearance={appearance}
          isRequested
          onPress={joinOrShowSearch}
        />
      );
    case 'requestInstant':
      return (
        <InstantButtonContent
          {...common}
          appearance={appearance}
          isDisabled={searchActive}
          isLoading={isLoading}
          onPress={handlePress}
        />
      );
    case 'standard':
      return (
        <PriceButtonContent
          {...common}
          {...appearance}
          credits={credits}
          isDimmed={joinedPooling || searchActive}
          isLoading={isLoading}
          disabled={joinedPooling || (isScheduled && !isLive)}
          onPress={handlePress}
          accessibilityLabel={
            credits ? `${spokenPrice}, use ${credits} discount credits` : spokenPrice
          }
        />
      );
  }
});

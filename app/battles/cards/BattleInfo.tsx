/*
 * Draws one battle or contest from the store and turns presses on it into dialogs, navigation and
 * analytics. The component looks up the battle by its id, derives colours, tag, free limit and
 * live state from it, and hands these down to the corner, the prize, the play button and the prize
 * table. Whether the table is open is state of the card, since the press happens in
 * `BattlePrizeItem` and the table appears below it. A contest's card can also be pressed as a
 * whole, which leads to `openContest`; that function reads the store again at the time of the
 * press instead of relying on rendered values.
 */
import { mixpanelEvent, trackInBothServices, VariantTypes } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { resetToScreen } from '@app/navigation/actions';
import { MODAL_TYPE } from '@app/store/dialogKinds';
import { updateDialogAction } from '@app/store/dialogs';
import { rootStore, useAppSelector, useShallowSelector } from '@app/store/rootStore';
import type { Battle } from '@app/store/slices/cashGame';
import { GradientBorder, gradientLine } from '@app/ui/frames';
import { Glint } from '@app/ui/ShimmerView';
import { Text } from '@app/ui/Text';
import { useTimedValue } from '@app/ui/useTimedValue';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { MixpanelEvents } from '../events';
import { startPress } from '../join/latestPress';
import { PlayButton } from '../join/PlayButton';
import { PlayButtonText } from '../join/PlayButtonText';
import { BattleInfoExpanded } from './BattleInfoExpanded';
import { BattlePrizeItem } from './BattlePrizeItem';
import { battleCardStyles } from './battleCardStyles';
import { isFreeLimitReached, kindOf, playersAndWinnersText, searchStateOf } from './battleState';
import { CardCorner } from './CardCorner';
import { getCardAppearance, ScheduledLiveTopRowColors } from './cardAppearance';
import { Mask } from './Mask';
import { isBattleLive } from './schedule';
import { cornerTag } from './Tag';

interface Props {
  /**
   * Key of the battle in the store, for its tile as well as its status and contest details.
   */
  battleId: number;
  /** Position in the list of battles, for analytics. */
  index?: number;
  /**
   * Handed to the play button. A press on a contest's card reports a fixed source of its own
   * instead.
   */
  source?: string;
  /**
   * Goes to the play button. A press on the card of a contest doesn't call it.
   */
  onStartSearchCallback?: () => void;
  /** Status text that is shown instead of the one from the server. */
  forcedTemplateStatus?: string;
}

/** Card of a battle or contest, with its play button. */
export const BattleInfo = memo(function BattleInfo({
  battleId,
  index,
  source = 'Lobby',
  onStartSearchCallback,
  forcedTemplateStatus,
}: Props) {
  // Undefined if the store has no battle with this id; the card then renders nothing.
  const tile = useAppSelector(({ cashGame }) => cashGame.battles[battleId]);
  // The selector builds a new object at each call, so the result has to be compared field by
  // field. Comparing the object itself would find a change on every update of the store.
  const { battleType, isContest, isInstant, rewardType, templateStatus, isSearching } =
    useShallowSelector((state) => ({
      ...kindOf(state, battleId),
      templateStatus: state.cashGame.battlesStatus[battleId]?.value ?? null,
      isSearching: searchStateOf(state, battleId).searchActiveOnCurrentTemplate,
    }));
  // This and the next hook stand before the early return, because React needs the same hooks in
  // the same order at every render, with or without a tile.
  const [isInfoExpanded, setInfoExpanded] = useState(false);
  // A battle without a schedule counts as live at all times. For a scheduled one the result
  // changes as time passes, without any change in the store, so a plain selector would not notice
  // it.
  const isLive = useTimedValue(() => !tile?.isScheduled || isBattleLive(tile));
  if (!tile) {
    return null;
  }

  // A plain battle has no border colours, which switches the border off below. Unknown battle
  // types get the same look.
  const appearance = getCardAppearance(battleType);
  const tagInfo = cornerTag(tile.tags);
  // Used twice: the corner shows a hint, and a mask makes the body pale. The mask ignores touches,
  // so the prize and the play button below it still receive them.
  const limitReached = isFreeLimitReached(tile);

  // The animation has to be configured before the state changes, since it applies to the next
  // layout. `isInfoExpanded` keeps its old value within this call, so the check after the setter
  // is true when the table opens, and closing it is not tracked.
  const handleExpand = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setInfoExpanded(!isInfoExpanded);
    if (!isInfoExpanded) {
      trackExpanded(tile);
    }
  };

  // `forcedTemplateStatus` replaces the text in the corner, while the play button still gets the
  // status from the server. An empty forced text counts as none. The table at the end needs more
  // than one winner, the same condition under which `BattlePrizeItem` reacts to a press.
  const card = (
    <GradientBorder
      borderRadius={normalize(10)}
      gradColor={appearance.border}
      disableBorder={!appearance.border}
    >
      <BattleCardBackground
        colors={appearance.card}
        locations={[0.14, 0.98]}
        {...gradientLine(272)}
        style={battleCardStyles.card}
      >
        <BattleCardBackground
          colors={
            isLive && tile.isScheduled && !isContest ? ScheduledLiveTopRowColors : appearance.topRow
          }
          start={{ x: 0, y: 0.5 }}
          end={{ x: 1, y: 0.5 }}
          style={battleCardStyles.topRow}
        >
          <Text fontSize={11} weight="medium" color={appearance.text}>
            {playersAndWinnersText(tile)}
          </Text>
          <CardCorner
            battleId={battleId}
            isContest={isContest}
            isInstant={isInstant}
            isScheduled={tile.isScheduled}
            isLive={isLive}
            limitReached={limitReached}
            status={forcedTemplateStatus || templateStatus}
            tagInfo={tagInfo}
          />
        </BattleCardBackground>
        {isContest && (
          <View style={battleCardStyles.goldLine}>
            <Glint duration={3000} />
          </View>
        )}
        <View style={battleCardStyles.body}>
          <BattlePrizeItem
            gameID={tile.gameID}
            imageUri={tile.imageUri}
            prizePool={tile.winnerPrizeAmount}
            prizeType={rewardType}
            winnerCount={tile.winnerCount}
            isInfoExpanded={isInfoExpanded}
            handleExpand={handleExpand}
            textColor={appearance.text}
          />
          {limitReached && <Mask />}
          <View style={styles.play}>
            <PlayButton
              battleId={battleId}
              tag={tagInfo}
              isLive={isLive}
              source={source}
              ignoreContestConfirmation
              templateStatus={templateStatus}
              index={index}
              enableInstantButton
              onStartSearch={onStartSearchCallback}
            />
            <PlayButtonText
              showGamesLeftCount={tile.showGamesLeftCount}
              entryValue={tile.entryValue}
              rewardUsed={roundTo2(tile.walletApplied)}
              remainingFreeBattles={tile.freeBattlesRemaining}
              freeBattleGlobalLimitExpired={tile.freeBattleGlobalLimitExpired}
              textColor={appearance.text}
              searchActiveOnCurrentTemplate={isSearching}
            />
          </View>
        </View>
        {isInfoExpanded && tile.winnerCount > 1 && (
          <BattleInfoExpanded
            prizeBreakupTile={tile.prizeBreakup[0]?.prizeBreakupTile}
            rewardType={rewardType}
            textHeaderColor={appearance.text}
            textBodyColor={appearance.text}
          />
        )}
      </BattleCardBackground>
    </GradientBorder>
  );
  // A plain battle has no press handler around the card, so its play button and prize are the
  // places to press.
  if (!isContest) {
    return card;
  }
  return (
    <Pressable
      onPress={() => openContest(tile)}
      style={({ pressed }) => ({ opacity: pressed ? 0.9 : 1 })}
    >
      {card}
    </Pressable>
  );
});

/**
 * Renders a gradient only if the colours differ. Most cards have one colour, and the lobby with its
 * many cards opens faster without gradients.
 */
function BattleCardBackground({ colors, ...box }: LinearGradientProps) {
  // The card of a plain battle has '#fff' twice and becomes a plain view; a contest's '#48306C'
  // and '#720CAE' need the gradient. In the view, direction and locations are dropped, and the
  // colour comes after `box.style` so that it wins over a background set there.
  const [first] = colors;
  return colors.every((color) => color === first) ? (
    <View style={[box.style, { backgroundColor: first }]}>{box.children}</View>
  ) : (
    <LinearGradient colors={colors} {...box} />
  );
}

/**
 * The event name is a key in the tables of both services, which map it to different names.
 */
function trackExpanded(tile: Battle): void {
  const details = {
    entryFee: tile.entryValue,
    numberOfPlayers: tile.numberOfPlayers,
    variant: VariantTypes.CLASSIC_RARA,
    clickType: 'BREAKUP',
    isTimedTable: tile.isScheduled,
    battleId: tile.battleID,
  };
  trackInBothServices('CASUAL_CARD_DETAIL', details);
}

/**
 * Opens the confirmation of a contest, or the search screen if the player is already searching for
 * it.
 */
function openContest({ battleID: battleId, gameID }: Battle): void {
  // Read at the press without a subscription, so the search state is current even if the card was
  // rendered earlier.
  const state = rootStore.getState();
  if (state.modal.name === MODAL_TYPE.CONTEST_CONFIRMATION) {
    // This card is part of the confirmation. A tap next to Play must not cancel the press on Play.
    return;
  }
  startPress();
  const { isInstant } = kindOf(state, battleId);
  const { searchActiveOnCurrentTemplate } = searchStateOf(state, battleId);
  mixpanelEvent(MixpanelEvents.CONTEST_CARD_CLICK, {
    battleId,
    isInstant,
    searchActiveOnCurrentTemplate,
  });
  // The search is already running, so the screen is opened without calling the join API a second
  // time. Otherwise the player has to confirm first, and nothing is joined here.
  if (searchActiveOnCurrentTemplate) {
    resetToScreen(ROUTE_NAMES.GameSearch, { battleId, gameID, callJoinApi: false });
  } else {
    updateDialogAction(MODAL_TYPE.CONTEST_CONFIRMATION, { battleId, source: 'CONTEST_CARD_CLICK' });
  }
}

/**
 * The minimum is the width of the normal play button. The wider button of an instant contest can
 * still stretch the column.
 */
const styles = StyleSheet.create({ play: { alignItems: 'flex-end', minWidth: normalize(96) } });

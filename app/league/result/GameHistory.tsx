/*
 * Shows the games of one entry as a row of tabs with a panel for each game. The selected index is
 * the only state: the tabs set it, and the panels other than the selected one are hidden by style.
 * Each panel picks its content from the game's type, and the wording for an unplayed game depends
 * on whose entry it is.
 */
import { leaderboardImages } from '@app/assets/images';
import { USER_GAME_RESULT_TYPE } from '@app/protocol/lobby/vocabulary';
import type { LeagueGame } from '@app/server/leagues';
import { isHomeUser } from '@app/store/homeUser';
import { CustomTab } from '@app/ui/dialogs/CustomTab';
import { Image } from '@app/ui/Image';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GameResultTabItem } from './GameResultTabItem';
import { getDefaultTabIndex } from './history';
import { panelStyles } from './panelStyles';
import { ScoreTable } from './ScoreTable';

interface Props {
  /**
   * The order matters: a game's position gives its number and links its tab to its panel.
   */
  gameResults: readonly LeagueGame[];
  /** Id of the entry whose games are shown. */
  currentUserJoinedId: string;
  /** Owner of the entry. */
  userId?: string | number;
  /**
   * Influences which tab is selected at first, and makes the entry count as the player's own.
   */
  isEndGameScreen: boolean;
}

/** Results of the games of one entry, with a tab for each game. */
export function GameHistory({ gameResults, currentUserJoinedId, userId, isEndGameScreen }: Props) {
  // The initialiser runs on mount only, so a later change of `gameResults` doesn't move the
  // selection. It must also cope with an empty list, because the hook has to come before the early
  // return below.
  const [selectedIndex, setSelectedIndex] = useState(() =>
    getDefaultTabIndex(gameResults, isEndGameScreen),
  );
  if (gameResults.length === 0) {
    return null;
  }
  const isOwn = isEndGameScreen || isHomeUser(userId);
  // Index 0 becomes `Game 1`. `type` goes along for the icon in `GameResultTabItem`.
  const tabs = gameResults.map(({ type }, index) => ({ title: `Game ${index + 1}`, type }));
  // All panels stay mounted and a change of tab only switches `display`, so a panel keeps its
  // state and isn't built anew. The price is that every game is rendered at the start.
  return (
    <View style={styles.history}>
      <View style={styles.bar}>
        <CustomTab
          tabTitles={tabs}
          selectedTabIndex={selectedIndex}
          TabItem={GameResultTabItem}
          containerStyle={styles.tabs}
          onTabSelected={setSelectedIndex}
          isScrollable
        />
      </View>
      {gameResults.map((game, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the index identifies a game
          key={index}
          style={[styles.panel, index !== selectedIndex && styles.hidden]}
        >
          <Panel game={game} isOwn={isOwn} currentUserJoinedId={currentUserJoinedId} />
        </View>
      ))}
    </View>
  );
}

interface PanelProps {
  game: LeagueGame;
  isOwn: boolean;
  currentUserJoinedId: string;
}

/**
 * Only a played game uses `gameResult` and the entry's id; the other cases need no more than the
 * type and `isOwn`.
 */
function Panel({ game: { type, gameResult }, isOwn, currentUserJoinedId }: PanelProps) {
  switch (type) {
    case USER_GAME_RESULT_TYPE.GAME_PLAYED:
      return <ScoreTable gameResult={gameResult} currentUserJoinedId={currentUserJoinedId} />;
    // The advice to play the next game is addressed to the viewer, so it is left out for another
    // player's entry.
    case USER_GAME_RESULT_TYPE.YET_TO_PLAY:
      return (
        <View style={[panelStyles.frame, styles.notice]}>
          <Text fontSize={14} textAlign="center">
            {isOwn
              ? "This game hasn't been played yet!"
              : 'Player has not played this game so far.'}
          </Text>
          {isOwn && (
            <Text color={COLORS.White7} textAlign="center">
              Play the next game to improve your score and top the leaderboard.
            </Text>
          )}
        </View>
      );
    case USER_GAME_RESULT_TYPE.PENALTY:
      return (
        <View style={[panelStyles.frame, styles.notice]}>
          <Image source={leaderboardImages.penalty} width={normalize(50)} height={normalize(35)} />
          <Text fontSize={14} textAlign="center">
            This game has been cancelled as a Leave Game Penalty
          </Text>
        </View>
      );
    // A type without a case leaves the panel blank, while its tab remains in the bar without an
    // icon.
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  history: { marginTop: normalize(12) },
  bar: { borderBottomWidth: 1, borderColor: COLORS.White2 },
  tabs: { flexDirection: 'row', gap: normalize(24), paddingHorizontal: normalize(16) },
  panel: { paddingHorizontal: normalize(16) },
  hidden: { display: 'none' },
  notice: {
    alignItems: 'center',
    gap: normalize(8),
    marginTop: normalize(24),
    padding: normalize(20),
  },
});

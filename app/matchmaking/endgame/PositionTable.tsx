/*
 * Renders the final ranking of a game as a header line and one row per player inside a
 * ResultPanel. PositionTable takes a snapshot of the standings, computes one width for the prize
 * column and hands both to RowComponent, which draws a single player and highlights the user's own
 * row. The rows are drawn in the order in which readStandings returns them; nothing is sorted
 * here. In a game without rewards, the prize column is missing from the header and the rows alike.
 */
import { lobbyImages } from '@app/assets/images';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import { rootStore } from '@app/store/rootStore';
import { priceSeparationWithComma } from '@app/ui/amounts';
import { Image } from '@app/ui/Image';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { COLORS, DEFAULT_GAME_TABLE_THEME } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { roundTo2 } from '@platform/core/utils/format';
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ResultPanel } from './ResultPanel';
import { type PositionInfo, readStandings } from './standings';

/** Returns the width of the longest prize, so that the scores beside the prizes are aligned. */
function winningsWidth(rows: readonly PositionInfo[]): number {
  // Measures the formatted text and not the number, because separators and decimals take up space
  // too.
  const lengths = rows.map(({ winAmount }) => priceSeparationWithComma(roundTo2(winAmount)).length);
  // Estimates 7.5 units per character plus 26, but at least 72: six characters give 71, which is
  // raised to 72, and ten give 101. Without rows, the inner Math.max returns -Infinity, so the
  // minimum of 72 applies.
  return normalize(Math.max(72, 26 + 7.5 * Math.max(...lengths)));
}

/** Lists all players by rank. Reads the store only once, because the data is cleared later. */
export function PositionTable() {
  // useState keeps the first result across renders. A selector would follow the store instead and
  // lose the rows as soon as the data is cleared.
  const [standings] = useState(() => readStandings(rootStore.getState()));
  const { rows, homePlayer, battleRewardType, isRewardFree, footnote } = standings;
  // The header cell and the rows share this object. If each row had its own width, the scores
  // would shift from row to row.
  const winningsStyle = { width: winningsWidth(rows) };
  return (
    <View>
      <View style={[styles.row, styles.header]}>
        <Text fontSize={10} color={COLORS.White5} style={styles.rankHeader}>
          Rank
        </Text>
        <Text fontSize={10} color={COLORS.White5} textAlign="right" style={styles.score}>
          Score
        </Text>
        {!isRewardFree && (
          <Text fontSize={10} color={COLORS.White5} textAlign="right" style={winningsStyle}>
            Winnings
          </Text>
        )}
      </View>
      <ResultPanel>
        {rows.map((row) => (
          <RowComponent
            key={row.playerId}
            positionInfo={row}
            isRewardFree={isRewardFree}
            totalPositions={rows.length}
            isSelf={row.playerId === homePlayer}
            battleRewardType={battleRewardType}
            winningsStyle={winningsStyle}
          />
        ))}
      </ResultPanel>
      {footnote && (
        <Text color={COLORS.White5} textAlign="center" style={styles.footnote}>
          {footnote}
        </Text>
      )}
    </View>
  );
}

interface RowProps {
  positionInfo: PositionInfo;
  isRewardFree: boolean;
  /**
   * Compared with the rank, to leave out the line below the last player.
   */
  totalPositions: number;
  /**
   * Turns on the gradient, the label "You" and the stronger name style.
   */
  isSelf: boolean;
  battleRewardType?: number;
  winningsStyle: ViewStyle;
}

function RowComponent({
  positionInfo,
  isRewardFree,
  totalPositions,
  isSelf,
  battleRewardType,
  winningsStyle,
}: RowProps) {
  const { position, picture, name, score, winAmount, resultType } = positionInfo;
  // Both kinds of forfeit lead to the same label below the name. It doesn't depend on isSelf, so
  // the user's own row can have it too.
  const hasLeft =
    resultType === BATTLE_RESULT_TYPE.FORFEIT || resultType === BATTLE_RESULT_TYPE.AUTO_FORFEIT;
  // The gradient comes first so that it is painted behind the texts, and absoluteFill keeps it out
  // of the row's layout. The separator depends on the rank: among four rows, ranks 1 to 3 get a
  // line and rank 4 gets none. The highlighted row has no line either.
  return (
    <View style={styles.row}>
      {isSelf && (
        <LinearGradient
          colors={['#8513BA', '#48306C']}
          locations={[0, 0.3]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 0 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <Text fontSize={14} weight="bold" style={styles.rank}>
        {position}
      </Text>
      <Image
        source={picture ? { uri: picture } : undefined}
        fallback={lobbyImages.fallbackProfileImage}
        width={normalize(36)}
        height={normalize(36)}
        borderRadius={normalize(18)}
      />
      <View style={styles.name}>
        <Text
          fontSize={14}
          weight={isSelf ? 'semibold' : 'regular'}
          color={isSelf ? COLORS.White : COLORS.White5}
          numberOfLines={1}
        >
          {isSelf ? 'You' : name}
        </Text>
        {hasLeft && (
          <Text fontSize={10} weight="bold" color="#FFA94D">
            FORFEITED
          </Text>
        )}
      </View>
      <Text fontSize={14} weight="bold" textAlign="right" style={styles.score}>
        {score}
      </Text>
      {!isRewardFree && (
        <View style={[styles.winnings, winningsStyle]}>
          <PrizeAmountWithType
            prizePool={winAmount}
            battleRewardType={battleRewardType}
            fontSize={14}
            weight="bold"
            color={winAmount > 0 ? DEFAULT_GAME_TABLE_THEME.endGameScreen.modalText : COLORS.White5}
          />
        </View>
      )}
      {!isSelf && position !== totalPositions && <View style={styles.separator} />}
    </View>
  );
}

/**
 * The rank header and the name take the free width, which pushes scores and prizes to the right
 * edge. The header's horizontal margin of 17 matches the panel's margin of 16 plus its border of
 * 1, so that the header lines up with the rows inside the panel.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: normalize(44),
    paddingHorizontal: normalize(13),
  },
  header: {
    minHeight: normalize(18),
    marginTop: normalize(9),
    marginBottom: normalize(4),
    marginHorizontal: normalize(17),
  },
  rankHeader: { flex: 1 },
  rank: { width: normalize(26) },
  name: { flex: 1, marginLeft: normalize(10) },
  score: { minWidth: normalize(56) },
  winnings: { alignItems: 'flex-end' },
  separator: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 1,
    opacity: 0.12,
    backgroundColor: COLORS.White,
  },
  footnote: { marginTop: normalize(8), marginHorizontal: normalize(16) },
});

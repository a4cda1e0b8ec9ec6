/*
 * Lays out the rows absolutely and moves them with springs. Until `NEIGHBOURS` the rows lie on top
 * of each other at offset 0 and only the player's is visible; then each gets its own offset, and
 * they slide apart. The distance is derived from the available height. The step ends when the
 * dashed outline behind the rows has faded in.
 */
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { LeaderboardStatus } from '@app/protocol/lobby/vocabulary';
import { Glint } from '@app/ui/ShimmerView';
import { normalize } from '@platform/core/screen';
import { Animated, StyleSheet, View } from 'react-native';
import type { LeagueId } from '../leagues';
import { FadeIn, useSpring } from '../motion';
import { entryHeight } from '../ranks/columns';
import { PlayerLeaderboardEntry } from '../ranks/PlayerLeaderboardEntry';
import { type FinishStep, STEP } from './steps';

/**
 * `MiniLeaderboard` computes its panel heights from this value, so it has to match the height in
 * which an entry is really drawn.
 */
export const ROW_HEIGHT = entryHeight(false);
const MAX_GAP = normalize(44);
const MIN_GAP = normalize(6);

interface Props {
  /** Sorted by rank. */
  ranks: readonly RankRecord[];
  userJoinedId: string;
  tournamentId: LeagueId;
  /** Space for all rows together. */
  height: number;
  animStep: number;
  finishStep: FinishStep;
}

/** Shows the player's row, and from `STEP.NEIGHBOURS` on also the rows directly above and below. */
export function RankRows({
  ranks,
  userJoinedId,
  tournamentId,
  height,
  animStep,
  finishStep,
}: Props) {
  // Shares the height left by the rows among the gaps: with a height of 300 and three rows of 60,
  // (300 - 180) / 2 = 60. `Math.max(1, …)` prevents a division by zero for a single row.
  const freeGap = (height - ranks.length * ROW_HEIGHT) / Math.max(1, ranks.length - 1);
  // Limits the gap at both ends. If `normalize` leaves 44 as it is, the gap of 60 becomes 44 and
  // the distance 104. In too small a height the rows keep `MIN_GAP` and may need more space than
  // given.
  const rowDistance = ROW_HEIGHT + Math.min(MAX_GAP, Math.max(MIN_GAP, freeGap));
  const isSpread = animStep >= STEP.NEIGHBOURS;
  // Is -1 if the player's entry is missing. No row is then highlighted, and all stay hidden until
  // they spread.
  const ownIndex = ranks.findIndex((rank) => rank.userJoinedId === userJoinedId);
  // Absolute rows give their parent no height, so it is set here, and what follows the list moves
  // down with it. Three rows of 60 at a distance of 104 need 60 + 2 * 104 = 268.
  return (
    <View style={{ height: isSpread ? ROW_HEIGHT + rowDistance * (ranks.length - 1) : ROW_HEIGHT }}>
      {isSpread && <FadeIn style={styles.outline} onEnd={() => finishStep(STEP.NEIGHBOURS)} />}
      {ranks.map((playerRank, index) => (
        <SpreadingRow
          key={playerRank.userJoinedId}
          offset={isSpread ? index * rowDistance : 0}
          index={index}
          isOwn={index === ownIndex}
          isHidden={!isSpread && index !== ownIndex}
          isShining={animStep >= STEP.LINK}
          playerRank={playerRank}
          tournamentId={tournamentId}
        />
      ))}
    </View>
  );
}

interface RowProps {
  /**
   * Target distance from the top of the list.
   */
  offset: number;
  index: number;
  isOwn: boolean;
  isHidden: boolean;
  isShining: boolean;
  playerRank: RankRecord;
  tournamentId: LeagueId;
}

/**
 * Mounted from the start, even while hidden, so that a changed `offset` animates from the shared
 * position. The stiffness falls with the index: 300, 150, 100.
 */
function SpreadingRow({
  offset,
  index,
  isOwn,
  isHidden,
  isShining,
  playerRank,
  tournamentId,
}: RowProps) {
  // Rows further up move faster.
  const translateY = useSpring(offset, { stiffness: 300 / (index + 1) });
  // Zero opacity alone doesn't hide a row from the screen reader, hence `aria-hidden` as well.
  return (
    <Animated.View
      aria-hidden={isHidden}
      style={[
        styles.row,
        isOwn && styles.own,
        isHidden && styles.hidden,
        { transform: [{ translateY }] },
      ]}
    >
      <PlayerLeaderboardEntry
        playerRank={playerRank}
        tournamentId={tournamentId}
        leaderboardStatus={LeaderboardStatus.InProgress}
        isUserRank={isOwn}
        disableClick
      />
      {isOwn && isShining && (
        <View style={styles.glint}>
          <Glint duration={1500} />
        </View>
      )}
    </Animated.View>
  );
}

/**
 * The outline runs from the middle of the first row to the middle of the last. `zIndex` keeps the
 * player's row in front, so the neighbours come out from behind it.
 */
const styles = StyleSheet.create({
  outline: {
    position: 'absolute',
    top: ROW_HEIGHT / 2,
    bottom: ROW_HEIGHT / 2,
    left: normalize(20),
    right: normalize(20),
    borderWidth: 1,
    borderStyle: 'dashed',
    // Looks like half-transparent white. Android draws dashes only in opaque colours.
    borderColor: '#8B8594',
  },
  row: { position: 'absolute', top: 0, left: 0, right: 0 },
  own: {
    zIndex: 1,
    borderRadius: normalize(12),
    boxShadow: `0 0 ${normalize(24)}px #8A55C588`,
  },
  hidden: { opacity: 0 },
  glint: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    borderRadius: normalize(8),
    pointerEvents: 'none',
  },
});

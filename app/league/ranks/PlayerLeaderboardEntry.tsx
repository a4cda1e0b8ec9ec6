/*
 * Renders one row of a leaderboard from a rank record. The league's status sets the row's height,
 * decides whether the prize line is drawn and goes into the click event. A press on the row opens
 * the scoreboard of that entry and then reports the click. The optional strip for hidden entries
 * sits outside this pressable area and has its own handler.
 */
import { trackInBothServices } from '@app/config/analytics';
import { ROUTE_NAMES } from '@app/config/routes';
import { navigate } from '@app/navigation/actions';
import type { RankRecord } from '@app/protocol/lobby/lobbySchema';
import { isHomeUser } from '@app/store/homeUser';
import { PrizeAmountWithType } from '@app/ui/PrizeAmountWithType';
import { Text } from '@app/ui/Text';
import { flatBox } from '@device/views/flatBox';
import { PALETTE } from '@device/views/palette';
import { normalize } from '@platform/core/screen';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Crown } from '../Crown';
import { type LeagueId, readLeague } from '../leagues';
import { isLeaderboardCompleted } from '../rules';
import { leaderboardListStyles as columns, entryHeight } from './columns';
import { RankProfileImage } from './RankProfileImage';
import { ShowMore } from './ShowMore';

/**
 * Background of a highlighted row, and of the entry tag in the other rows. In a highlighted row
 * `entryOnOwn` recolours the tag, which would otherwise vanish against the row.
 */
const OWN_COLOR = '#8A55C5';
/** Names up to this length always fit. Only longer ones get `numberOfLines`, because it is slow. */
const SHORT_NAME_LENGTH = 7;

interface Props {
  playerRank: RankRecord;
  tournamentId: LeagueId;
  leaderboardStatus: number;
  /** Highlights one of the player's own entries. */
  isUserRank: boolean;
  /** Number of the player's further entries, which are hidden. Shows a button for them. */
  showMore?: number;
  /**
   * Called by the button for hidden entries, which exists only while `showMore` is above 0.
   */
  toggleExpandMode?: () => void;
  /**
   * Turns off the press on the row, but not the button for the hidden entries.
   */
  disableClick?: boolean;
}

/** Row of a leaderboard: player, best score and rank of one entry. */
export const PlayerLeaderboardEntry = memo(function PlayerLeaderboardEntry({
  playerRank,
  tournamentId,
  leaderboardStatus,
  isUserRank,
  showMore = 0,
  toggleExpandMode,
  disableClick = false,
}: Props) {
  // The defaults replace undefined, not null. A record with neither rank nor score still gives a
  // complete row, which reads `#0` and `0 pts`.
  const { userId, userJoinedId = '', rank = 0, score = 0, isInWinningZone = false } = playerRank;

  const openScoreboard = () => {
    // `LeaderboardResult` compares `parentScreen` with this exact text to choose its wording. With
    // a different text here, another player's entry would be described as the viewer's own.
    navigate(ROUTE_NAMES.LeaderboardResult, {
      tournamentId,
      userJoinedId,
      parentScreen: 'Leaderboard',
    });
    const details = {
      tournamentId,
      isYou: isHomeUser(userId),
      rankClickedOn: rank,
      userIdClickedOn: userId,
      leaderboardStatus,
      isInWinningZone,
      score,
    };
    trackInBothServices('TOURNAMENT_LEADERBOARD_CARD_CLICK', details);
  };

  // `entryHeight` covers the whole frame. Its border takes 1 at the top and 1 at the bottom, so
  // the pressable part gets 2 less, for example `normalize(58) - 2` with final ranks. The strip of
  // `ShowMore` is added below that.
  const height = entryHeight(isLeaderboardCompleted(leaderboardStatus)) - 2;
  // Stays undefined in the other rows, so that `Text` keeps its default weight: spreading
  // undefined adds no props.
  const ownTextProps = isUserRank ? ({ weight: 'bold' } as const) : undefined;
  return (
    <View style={[styles.frame, isUserRank && styles.ownFrame, showMore > 0 && styles.clipped]}>
      <Pressable
        accessibilityRole="button"
        disabled={disableClick}
        onPress={openScoreboard}
        style={[columns.row, styles.cells, { height }]}
      >
        <Player {...{ playerRank, tournamentId, leaderboardStatus, isUserRank }} />
        <Text fontSize={14} {...ownTextProps} style={columns.score}>{`${score} pts`}</Text>
        <View style={columns.rank}>
          <Text
            accessibilityLabel={`Rank ${rank}`}
            fontSize={isUserRank ? 14 : 12}
            weight={isUserRank ? 700 : 500}
            letterSpacing={-0.4}
            style={flatBox}
          >{`#${rank}`}</Text>
          {isInWinningZone && <Crown color="#03CA39" width={16} height={11} />}
        </View>
      </Pressable>
      {showMore > 0 && <ShowMore count={showMore} onPress={toggleExpandMode} />}
    </View>
  );
});

type PlayerProps = Pick<Props, 'playerRank' | 'tournamentId' | 'leaderboardStatus' | 'isUserRank'>;

/**
 * Draws the left column. The highlight follows `isUserRank`, while the word "You" depends on the
 * user id, so a row can say "You" without being highlighted.
 */
function Player({ playerRank, tournamentId, leaderboardStatus, isUserRank }: PlayerProps) {
  const { userId, userMeta, winningAmount = 0 } = playerRank;
  // A missing count is treated like 0 and hides the tag; a count of 2 shows `Entry 2` beside the
  // name.
  const joinCount = userMeta?.joinCount ?? 0;
  // The length test below uses the text that is shown: "You" has 3 characters and gets no
  // `numberOfLines`, whereas a name with 8 gets it.
  const displayName = isHomeUser(userId) ? 'You' : (userMeta?.name ?? '');
  const name = (
    <Text
      weight={isUserRank ? 'bold' : 'medium'}
      numberOfLines={displayName.length > SHORT_NAME_LENGTH ? 1 : undefined}
      style={styles.name}
    >
      {displayName}
    </Text>
  );
  return (
    <View style={[columns.player, styles.player]}>
      <RankProfileImage userId={Number(userId) || 0} />
      <View style={styles.texts}>
        {joinCount === 0 ? (
          name
        ) : (
          <View style={styles.nameLine}>
            {name}
            <View style={[styles.entry, isUserRank && styles.entryOnOwn]}>
              <Text fontSize={9}>{`Entry ${joinCount}`}</Text>
            </View>
          </View>
        )}
        {isLeaderboardCompleted(leaderboardStatus) && winningAmount !== 0 && (
          <PrizeAmountWithType
            prefix="Won "
            prizePool={winningAmount}
            battleRewardType={readLeague(tournamentId).battleRewardType}
            fontSize={10}
            color={isUserRank ? 'rgba(37, 255, 96, 1)' : 'rgba(2, 143, 43, 1)'}
          />
        )}
      </View>
    </View>
  );
}

/**
 * `texts` and `name` may shrink but `entry` may not, so a long name gives way and the entry tag
 * stays whole.
 */
const styles = StyleSheet.create({
  frame: {
    ...flatBox,
    borderWidth: 1,
    borderRadius: normalize(8),
    borderColor: PALETTE.line,
    backgroundColor: PALETTE.background,
  },
  // Gives `ShowMore` below the row the same rounded corners.
  clipped: { overflow: 'hidden' },
  ownFrame: { borderColor: OWN_COLOR, backgroundColor: OWN_COLOR },
  // Subtracts the width of the frame's border.
  cells: { paddingHorizontal: normalize(16) - 1 },
  player: { flexDirection: 'row', alignItems: 'center', gap: normalize(8) },
  texts: { ...flatBox, flexShrink: 1 },
  nameLine: { ...flatBox, flexDirection: 'row', alignItems: 'center', gap: normalize(6) },
  name: { ...flatBox, flexShrink: 1, maxWidth: normalize(80) },
  entry: {
    flexShrink: 0,
    paddingHorizontal: normalize(4),
    paddingVertical: normalize(1),
    borderRadius: normalize(3),
    backgroundColor: OWN_COLOR,
  },
  entryOnOwn: { backgroundColor: PALETTE.background },
});

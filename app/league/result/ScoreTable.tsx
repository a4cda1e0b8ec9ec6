/*
 * Renders the result of one league game as a small table with a label row and a framed list of
 * players. The players are sorted by position on a copy, so the caller's array keeps its order,
 * and each one is passed to a row that picks its own name, colors and winner tag. One row can be
 * highlighted, namely the one that belongs to the given league entry.
 */
import { lobbyImages } from '@app/assets/images';
import { BATTLE_RESULT_TYPE } from '@app/protocol/table/vocabulary';
import type { LeagueGamePlayer } from '@app/server/leagues';
import { isHomeUser } from '@app/store/homeUser';
import { Image } from '@app/ui/Image';
import { Row } from '@app/ui/layout';
import { Text } from '@app/ui/Text';
import { COLORS } from '@app/ui/theme';
import { normalize } from '@platform/core/screen';
import { StyleSheet, View } from 'react-native';
import { isSameEntry, sortGameResults } from './history';
import { panelStyles } from './panelStyles';
import { WinnerTag } from './WinnerTag';

interface Props {
  /**
   * May be left out while there is no result. The labels and the frame are then not rendered
   * either.
   */
  gameResult?: readonly LeagueGamePlayer[];
  /**
   * Id of the entry, not of the user. It is compared as a string, and an empty id highlights no
   * row.
   */
  currentUserJoinedId: string;
}

/** Players and scores of one game, with the winner first. */
export function ScoreTable({ gameResult, currentUserJoinedId }: Props) {
  if (!gameResult) {
    return null;
  }
  // A player without a position is sorted as 0 and so comes before position 1. The row key joins
  // user id and position, so rows stay distinct as long as one of the two differs.
  return (
    <>
      <Row style={styles.labels}>
        {['Name', 'Score'].map((label) => (
          <Text key={label} fontSize={10} color={COLORS.White5}>
            {label}
          </Text>
        ))}
      </Row>
      <View style={panelStyles.frame}>
        {sortGameResults(gameResult).map((result) => (
          <ScoreRow
            key={`${result.userId}+${result.position}`}
            result={result}
            highlighted={isSameEntry(currentUserJoinedId, result.userJoinedId)}
          />
        ))}
      </View>
    </>
  );
}

interface RowProps {
  result: LeagueGamePlayer;
  highlighted?: boolean;
}

function ScoreRow({
  result: { name, img, score, userId, position, winType },
  highlighted = false,
}: RowProps) {
  // The highlight follows the entry id, while the name "You" follows the user id, so the two can
  // differ when another player's entry is viewed. The winner tag needs both position 1 and a win,
  // so the first row of a game with another outcome has no tag.
  return (
    <Row style={[styles.row, highlighted && styles.highlighted]}>
      <Row gap={normalize(12)} contentGravity="flex-start" style={styles.player}>
        <Image
          source={img ? { uri: img } : undefined}
          fallback={lobbyImages.fallbackProfileImage}
          width={normalize(32)}
          height={normalize(32)}
          borderRadius={normalize(16)}
        />
        <Text
          fontSize={14}
          numberOfLines={1}
          color={highlighted ? COLORS.White : COLORS.White5}
          style={styles.name}
        >
          {isHomeUser(userId) ? 'You' : name}
        </Text>
        {position === 1 && winType === BATTLE_RESULT_TYPE.WIN && <WinnerTag />}
      </Row>
      <Text fontSize={16} weight="semibold">
        {score}
      </Text>
    </Row>
  );
}

/**
 * The name and its container can both shrink, so a long name is cut to one line and the score
 * keeps its place.
 */
const styles = StyleSheet.create({
  labels: {
    marginTop: normalize(12),
    marginBottom: normalize(6),
    paddingHorizontal: normalize(16),
  },
  row: { height: normalize(56), paddingHorizontal: normalize(16) },
  highlighted: { backgroundColor: '#8A55C5' },
  player: { flexShrink: 1 },
  name: { flexShrink: 1, maxWidth: normalize(136) },
});

import { GAME_TABLE } from '@app/config/constants';
import { useShallowSelector } from '@app/store/rootStore';
import { Text } from '@app/ui/Text';
import { StyleSheet, View } from 'react-native';
import { gameTableProfileViewType, type QuadrantNumber } from './quadrantLayout';

interface Props {
  userHome: QuadrantNumber;
  playerId: number;
}

export function PlayerName({ userHome, playerId }: Props) {
  const { name, isOwn } = useShallowSelector(({ gameTable: { players, userInfo, turnInfo } }) => {
    const isOwn = playerId === userInfo.playerId;
    return { isOwn, name: isOwn || turnInfo.turnId ? players[playerId]?.name : 'joining...' };
  });
  return (
    <View style={[styles.row, gameTableProfileViewType[userHome].playerName]}>
      <Text fontSize={11} weight="medium" numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {isOwn && (
        <Text fontSize={11} weight="medium" style={styles.own}>
          {' (You)'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // As wide as the inner part of the player's corner of the board.
  row: { flexDirection: 'row', maxWidth: '84%' },
  // A long name is cut off, so that " (You)" stays visible.
  name: { flexShrink: 1, maxWidth: 0.7 * GAME_TABLE.PROFILE_CONTAINER_WIDTH },
  own: { flexShrink: 0 },
});
